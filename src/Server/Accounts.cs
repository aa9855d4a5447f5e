/*
 * Answers the requests about accounts: signing in with a parent code, then reading and changing
 * the parent, the children and their questionnaires. Authenticate gives out a token for a Session,
 * and the later requests take the parent's id from that Session, not from what was sent. Requests
 * for a child go through ChildOf, which refuses a child of another parent. The saving methods pass
 * the text fields through Fields and call Done before they write.
 */
using SQLite;

namespace FamilyServer;

/// <summary>Parents, their children, and what each child's questionnaire says. Every record belongs to one parent, who alone sees it.</summary>
internal sealed class Accounts(Grants<Session> sessions)
{
    private const int ShortestParentCode = 12;

    private sealed record Credential(string? ParentCode);

    /// <summary>A code that nobody has yet opens a new account.</summary>
    public object Authenticate(SQLiteConnection db, Call call)
    {
        var code = call.Read<Credential>().ParentCode;
        if (!Fields.IsCode(code, ShortestParentCode))
            throw new Refusal(400, "not a parent code");
        // An unknown code is no error, so a mistyped one opens another, empty account. Insert has
        // to leave the new Id in the parent, as the session is built from it.
        var parent = ParentOf(db, code!);
        if (parent == null)
            db.Insert(parent = new Parent { CodeHash = HashOf(db, code!) });
        // The session carries the code itself because the search works on its hash, from which
        // Parent could not give the code back.
        return new { Token = sessions.Give(new Session(parent.Id, code!)) };
    }

    public Parent? ParentOf(SQLiteConnection db, string code)
    {
        // The search compares hashes for equality, which works only because one salt serves all
        // parents.
        var hash = HashOf(db, code);
        return db.Find<Parent>(parent => parent.CodeHash == hash);
    }

    public object Parent(SQLiteConnection db, Session who, Call call)
    {
        // The code is shown only once the parent has been saved. It is set on the answer and not
        // written back here.
        var parent = db.Get<Parent>(who.ParentId);
        parent.Code = parent.IsSaved ? who.ParentCode : null;
        return parent;
    }

    public object? SaveParent(SQLiteConnection db, Session who, Call call)
    {
        // The code may be left out, but one that is sent must be that of the session; it is
        // compared, never changed.
        var sent = call.Read<Parent>();
        if (!string.IsNullOrEmpty(sent.Code) && sent.Code != who.ParentCode)
            throw Refusal.NotYours;
        var fields = new Fields();
        // The stored row is loaded and altered, so that columns not set here, such as CodeHash,
        // survive the update.
        var parent = db.Get<Parent>(who.ParentId);
        parent.IsSaved = true;
        parent.FirstName = fields.Text(sent.FirstName, "first_name");
        parent.LastName = fields.Text(sent.LastName, "last_name");
        parent.Email = fields.Text(sent.Email, "email", 254);
        parent.Phone = fields.Text(sent.Phone, "phone");
        parent.Country = fields.Text(sent.Country, "country");
        parent.Prefecture = fields.Text(sent.Prefecture, "prefecture");
        fields.Done();
        db.Update(parent);
        // Reads the row again, and since IsSaved is now true the answer contains the code.
        return Parent(db, who, call);
    }

    /// <summary>
    /// No child gives Unknown, while a child of another parent gives NotYours from within ChildOf.
    /// </summary>
    public object Child(SQLiteConnection db, Session who, Call call) => ChildOf(db, who.ParentId, call.Key) ?? throw Refusal.Unknown;

    /// <summary>Creates or changes: a client whose first answer was lost sends the same child again as a new one.</summary>
    public object SaveChild(SQLiteConnection db, Session who, Call call)
    {
        var sent = call.Read<Child>();
        var fields = new Fields();
        // The owner comes from the session, whatever was sent. An update writes this whole new
        // object, so a column added to Child must be set here too or it is reset.
        var child = new Child
        {
            Code = fields.Code(sent.Code, "code"),
            ParentId = who.ParentId,
            Nickname = fields.Text(sent.Nickname, "nickname"),
            FirstName = fields.Text(sent.FirstName, "first_name"),
            LastName = fields.Text(sent.LastName, "last_name"),
            Avatar = fields.Text(sent.Avatar, "avatar", 10),
            SlotNo = sent.SlotNo,
        };
        fields.Done();
        // This also throws when the code belongs to another parent's child, so the update cannot
        // take that child over. Only new children pass through Add and its limit.
        if (ChildOf(db, who.ParentId, child.Code) == null)
            Add(db, child);
        else
            db.Update(child);
        return child;
    }

    /// <summary>Everything about the child goes. A child who is already gone is no failure: an earlier answer may have been lost.</summary>
    public object? DeleteChild(SQLiteConnection db, Session who, Call call)
    {
        var code = call.Read<Child>().Code;
        if (ChildOf(db, who.ParentId, code) is not { } child)
            return null;
        // Each table is emptied by the child's code: the questionnaire has it as its key, scores
        // and corrections as ChildCode. A new table about children needs its own line here.
        db.Delete(child);
        db.Delete<Questionnaire>(code);
        db.Table<Score>().Delete(score => score.ChildCode == code);
        db.Table<Correction>().Delete(correction => correction.ChildCode == code);
        return child;
    }

    /// <summary>
    /// A child whose questionnaire was never saved gives the same Unknown as a missing child.
    /// </summary>
    public object Questionnaire(SQLiteConnection db, Session who, Call call) =>
        ChildOf(db, who.ParentId, call.Key) == null ? throw Refusal.Unknown : db.Find<Questionnaire>(call.Key) ?? throw Refusal.Unknown;

    public object SaveQuestionnaire(SQLiteConnection db, Session who, Call call)
    {
        var sent = call.Read<Questionnaire>();
        if (ChildOf(db, who.ParentId, sent.Code) == null)
            throw Refusal.Unknown;
        var fields = new Fields();
        var answers = new Questionnaire
        {
            Code = sent.Code,
            Teacher = fields.Text(sent.Teacher, "teacher"),
            TeacherEtc = fields.Text(sent.TeacherEtc, "teacher_etc", Limits.Note),
            Company = fields.Text(sent.Company, "company"),
            School = fields.Text(sent.School, "school"),
            Kousya = fields.Text(sent.Kousya, "kousya"),
        };
        fields.Done();
        // There is one questionnaire for each child, under the child's code. Sending it again
        // replaces the whole row, including answers that were left out.
        db.InsertOrReplace(answers);
        return answers;
    }

    /// <summary>The one way to a child: none for a code that nobody has, a refusal for a child of somebody else.</summary>
    public Child? ChildOf(SQLiteConnection db, int parentId, string? code)
    {
        var child = db.Find<Child>(code ?? "");
        return child == null || child.ParentId == parentId ? child : throw Refusal.NotYours;
    }

    public void Add(SQLiteConnection db, Child child)
    {
        // Counted before the insert, so a parent can reach Limits.Children but not pass it.
        if (db.Table<Child>().Count(other => other.ParentId == child.ParentId) >= Limits.Children)
            throw new Refusal(422, "too many children");
        db.Insert(child);
    }

    private static string HashOf(SQLiteConnection db, string parentCode)
    {
        // The salt is made at the first use and must then stay: with another one no stored
        // CodeHash would match, and known parents would get new accounts.
        var salt = db.Find<Setting>("salt");
        if (salt == null)
            db.Insert(salt = new Setting { Name = "salt", Value = Hashes.NewSalt() });
        return Hashes.OfParentCode(parentCode, salt.Value);
    }
}
