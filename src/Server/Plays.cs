/*
 * Stores the scores a device sends, and keeps the corrections that set a child's course to another
 * stage. TakeScores finds the parent by the code in the body, while Corrections and
 * FinishCorrections work for a signed-in session. A correction begins in Correct, is handed out by
 * Corrections while IsDone is false, and is closed by FinishCorrections. The methods leave opening
 * and committing the transaction to their caller.
 */
using SQLite;

namespace FamilyServer;

/// <summary>What comes from a child's plays, and the stages that a child is to be set to.</summary>
internal sealed class Plays(Accounts accounts, TimeProvider clock)
{
    private sealed record Results(string? ParentCode, string? UserCode, List<Score>? ScoreDatas);

    private sealed record Children(List<string>? UserCodes);

    private sealed record Done(List<int>? PatchedIds);

    public object TakeScores(SQLiteConnection db, Call call)
    {
        var results = call.Read<Results>();
        if (accounts.ParentOf(db, results.ParentCode ?? "") is not { } parent)
            throw new Refusal(401, "no such parent");

        var fields = new Fields();
        var childCode = fields.Code(results.UserCode, "user_code");
        var scores = results.ScoreDatas ?? [];
        fields.Count(scores.Count, "score_datas", Limits.ScoresAtOnce);
        foreach (var score in scores)
        {
            // The child comes from the request's checked code and overwrites whatever the score
            // itself named.
            score.ChildCode = childCode;
            score.Progress = fields.Text(score.Progress, "progress");
            score.ContentVer = fields.Text(score.ContentVer, "content_ver");
        }

        // Throws if any check above failed, before the first write, so the client hears of all the
        // faults at once.
        fields.Done();

        // A device may know children whom this database has lost. Their results bring them back; their names follow when a parent next saves them.
        if (accounts.ChildOf(db, parent.Id, childCode) == null)
            accounts.Add(db, new Child { Code = childCode, ParentId = parent.Id });
        foreach (var score in scores)
            db.InsertOrReplace(score);
        return new { Message = $"{scores.Count} results" };
    }

    public object Corrections(SQLiteConnection db, Session who, Call call)
    {
        var codes = call.Read<Children>().UserCodes ?? [];
        var fields = new Fields();
        fields.Count(codes.Count, "user_codes", Limits.CodesAtOnce);
        fields.Done();
        // Codes for which ChildOf gives null are left out. ToList runs the queries now, inside the
        // transaction; a lazy sequence would run them only when the answer is serialized, after
        // the transaction has ended.
        return codes
            .Where(code => accounts.ChildOf(db, who.ParentId, code) != null)
            .Select(code => new { UserCode = code, Progresses = Waiting(db, code) })
            .ToList();
    }

    public object FinishCorrections(SQLiteConnection db, Session who, Call call)
    {
        var ids = call.Read<Done>().PatchedIds ?? [];
        var fields = new Fields();
        fields.Count(ids.Count, "patched_ids", Limits.CodesAtOnce);
        fields.Done();
        // Find gives null for an id without a row and OfType drops it, so an unknown id does not
        // stop the others. The message below counts the ids sent, not the rows changed.
        foreach (var correction in ids.Select(id => db.Find<Correction>(id)).OfType<Correction>())
        {
            accounts.ChildOf(db, who.ParentId, correction.ChildCode);
            correction.IsDone = true;
            db.Update(correction);
        }

        return new { Message = $"{ids.Count} corrections done" };
    }

    public bool Correct(SQLiteConnection db, string childCode, string course, int grade, int stage)
    {
        if (db.Find<Child>(childCode) == null)
            return false;
        // IsDone is not set here, so the row counts as waiting until the device reports its
        // PatchId back.
        db.Insert(new Correction
        {
            ChildCode = childCode,
            ContentVer = "1.0",
            Category = course,
            Grade = grade,
            Stage = stage,
            CreatedAt = clock.GetLocalNow().ToString("yyyy-MM-dd HH:mm:ss"),
        });
        return true;
    }

    private static List<Correction> Waiting(SQLiteConnection db, string childCode) =>
        db.Table<Correction>().Where(correction => correction.ChildCode == childCode && !correction.IsDone).OrderBy(correction => correction.PatchId).ToList();
}
