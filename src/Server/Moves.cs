using System.IO.Compression;
using SQLite;

namespace FamilyServer;

/// <summary>
/// A family's way to another device. The old device uploads an archive and is locked; the new one fetches it with the parent code and a password,
/// and says when it has everything. Until then the old device can take the move back.
/// </summary>
internal sealed class Moves(string folder, Accounts accounts, Grants<Session> sessions, TimeProvider clock)
{
    /// <summary>How long a fetched archive stays, for a new device that lost the last answer.</summary>
    private static readonly TimeSpan KeptAfterwards = TimeSpan.FromDays(7);

    private readonly Grants<int> _uploads = new(TimeSpan.FromHours(1), clock);
    private readonly Grants<int> _downloads = new(TimeSpan.FromHours(1), clock);

    private sealed record Keyed(string? MoveCode);

    /// <summary>A move key is the parent code, a full stop and the password.</summary>
    private sealed record Key(string ParentCode, string Password)
    {
        public static Key Of(Call call)
        {
            var text = call.Read<Keyed>().MoveCode ?? "";
            var dot = text.LastIndexOf('.');
            return dot > 0 && dot < text.Length - 1 ? new(text[..dot], text[(dot + 1)..]) : throw Refused;
        }
    }

    /// <summary>One answer for every wrong key, whichever half of it is wrong.</summary>
    private static Refusal Refused => new(404, "no such move");

    /// <summary>Whoever begins a move still has the data, so an earlier one that nobody fetched is void.</summary>
    public object Push(SQLiteConnection db, Session who, Call call)
    {
        var key = OwnKey(who, call);
        db.Table<Move>().Delete(old => old.ParentId == who.ParentId && old.State != MoveState.Taken);
        Tidy(db);
        var salt = Hashes.NewSalt();
        var move = new Move { ParentId = who.ParentId, Salt = salt, PasswordHash = Hashes.OfPassword(key.Password, salt), ChangedAt = Now };
        db.Insert(move);
        return new { PresignedUrl = AddressOf(call, _uploads.Give(move.Id)) };
    }

    public async Task<Answer> Upload(Database database, Call call, CancellationToken cancel)
    {
        if (!_uploads.TryUse(call.Key, out var id))
            throw Refused;
        Directory.CreateDirectory(folder);
        var arriving = Path.Combine(folder, Path.GetRandomFileName());
        try
        {
            await using (var file = new FileStream(arriving, FileMode.CreateNew))
            {
                await Pour.Into(file, call.Request.Body, Limits.Archive, cancel);
                file.Flush(flushToDisk: true);
            }

            await Check(arriving, cancel);
            return Answer.Data(database.Run(db =>
            {
                if (db.Find<Move>(id)?.State != MoveState.Begun)
                    throw Refused;
                File.Move(arriving, ArchiveOf(id), overwrite: true);
                return new { Message = "archive received" };
            }));
        }
        finally
        {
            File.Delete(arriving);
        }
    }

    /// <summary>The old device locks itself after this answer, so it is given only when the archive is really here.</summary>
    public object PushCompleted(SQLiteConnection db, Session who, Call call)
    {
        var move = Find(db, who.ParentId, OwnKey(who, call).Password);
        if (move is null or { State: MoveState.Taken } || !File.Exists(ArchiveOf(move.Id)))
            throw Refused;
        Turn(db, move, MoveState.Ready);
        return new { Message = "ready to move" };
    }

    /// <summary>A move that is not known here can no longer be fetched either: the old device may open again.</summary>
    public object Cancel(SQLiteConnection db, Session who, Call call)
    {
        var move = Find(db, who.ParentId, OwnKey(who, call).Password);
        if (move?.State == MoveState.Taken)
            throw new Refusal(409, "the move is already complete");
        if (move != null)
            db.Delete(move);
        Tidy(db);
        return new { Message = "move cancelled" };
    }

    public object Pop(SQLiteConnection db, Session who, Call call)
    {
        var key = Key.Of(call);
        var move = ForReceiver(db, who, key);
        return File.Exists(ArchiveOf(move.Id)) ? new { LocalDataUrl = AddressOf(call, _downloads.Give(move.Id)), key.ParentCode } : throw Refused;
    }

    public Task<Answer> Download(Database database, Call call, CancellationToken cancel) =>
        Task.FromResult(_downloads.TryUse(call.Key, out var id) && File.Exists(ArchiveOf(id)) ? Answer.File(ArchiveOf(id)) : throw Refused);

    /// <summary>The new device now belongs to the sender's account, so its old session ends: its next request signs in anew.</summary>
    public object PopCompleted(SQLiteConnection db, Session who, Call call)
    {
        var move = ForReceiver(db, who, Key.Of(call));
        move.ReceiverId = who.ParentId;
        Turn(db, move, MoveState.Taken);
        Tidy(db);
        sessions.End(who);
        return new { Message = "move complete" };
    }

    private DateTime Now => clock.GetUtcNow().UtcDateTime;

    private static Key OwnKey(Session who, Call call)
    {
        var key = Key.Of(call);
        return key.ParentCode == who.ParentCode ? key : throw Refusal.NotYours;
    }

    private static Move? Find(SQLiteConnection db, int parentId, string password) =>
        db.Table<Move>().Where(move => move.ParentId == parentId).OrderByDescending(move => move.Id).ToList()
            .Find(move => move.PasswordHash == Hashes.OfPassword(password, move.Salt));

    private Move ForReceiver(SQLiteConnection db, Session who, Key key)
    {
        var move = accounts.ParentOf(db, key.ParentCode) is { } sender ? Find(db, sender.Id, key.Password) : null;
        return move is { State: MoveState.Ready } || (move is { State: MoveState.Taken } && move.ReceiverId == who.ParentId) ? move : throw Refused;
    }

    private void Turn(SQLiteConnection db, Move move, MoveState state)
    {
        move.State = state;
        move.ChangedAt = Now;
        db.Update(move);
    }

    /// <summary>Archives whose move is gone, or was completed a while ago. The row of a completed move stays: its sender must not be unlocked.</summary>
    private void Tidy(SQLiteConnection db)
    {
        if (!Directory.Exists(folder))
            return;
        var kept = db.Table<Move>().ToList().Where(move => move.State != MoveState.Taken || move.ChangedAt > Now - KeptAfterwards).Select(move => ArchiveOf(move.Id)).ToHashSet();
        foreach (var file in Directory.EnumerateFiles(folder, "*.zip").Where(file => !kept.Contains(file)))
            File.Delete(file);
    }

    /// <summary>Reads the archive to its end: a new device must never meet one that is cut off, or that unpacks to more than a disk holds.</summary>
    private static async Task Check(string archive, CancellationToken cancel)
    {
        try
        {
            using var zip = ZipFile.OpenRead(archive);
            if (zip.Entries.Count > Limits.ArchiveFiles || zip.Entries.Sum(entry => entry.Length) > Limits.ArchiveUnpacked)
                throw new Refusal(413, "too large");
            foreach (var entry in zip.Entries)
            {
                if (entry.FullName.StartsWith('/') || entry.FullName.Split('/', '\\').Contains(".."))
                    throw new Refusal(422, "an entry leads out of the archive");
                await using var content = entry.Open();
                await Pour.Into(Stream.Null, content, entry.Length, cancel);
            }
        }
        catch (InvalidDataException)
        {
            throw new Refusal(422, "not a whole archive");
        }
    }

    private static string AddressOf(Call call, string secret) => $"{call.Host}/move_data/archives/{secret}";

    private string ArchiveOf(int id) => Path.Combine(folder, id + ".zip");
}
