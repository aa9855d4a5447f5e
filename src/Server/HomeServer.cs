using SQLite;

namespace FamilyServer;

/// <summary>
/// Answers every request of the app: accounts, children, questionnaires, notices, results, the opera shop, and the move to another device.
/// It is one function over one folder, and knows nothing of how requests reach it.
/// </summary>
public sealed class HomeServer : IDisposable
{
    private readonly Action<string> _log;
    private readonly Database _database;
    private readonly Grants<Session> _sessions;
    private readonly Accounts _accounts;
    private readonly Plays _plays;
    private readonly Route[] _routes;

    /// <param name="data">The server's own folder: its database, and the archives of families on the move.</param>
    /// <param name="content">What it hands out: notices, school lists, the opera catalogue and its archives.</param>
    /// <param name="log">Takes a line for each fault of the server. No line holds a code, a token, a name or an address.</param>
    public HomeServer(string data, string content, Action<string> log, TimeProvider? clock = null)
    {
        clock ??= TimeProvider.System;
        _log = log;
        _database = new Database(Path.Combine(data, "server.sqlite3"), log);
        _sessions = new Grants<Session>(TimeSpan.FromDays(1), clock);
        _accounts = new Accounts(_sessions);
        _plays = new Plays(_accounts, clock);
        var library = new Library(content, log);
        var notices = new Notices(library);
        var shop = new Shop(library);
        var moves = new Moves(Path.Combine(data, "moves"), _accounts, _sessions, clock);

        _routes =
        [
            Open("GET", "/version", (_, _) => library.Read("version")),

            Open("POST", "/parent/authentication", _accounts.Authenticate),
            Signed("GET", "/parent", _accounts.Parent),
            Signed("POST", "/parent", _accounts.SaveParent),
            Signed("PUT", "/parent", _accounts.SaveParent),
            Signed("GET", "/users/*", _accounts.Child),
            Signed("POST", "/users", _accounts.SaveChild),
            Signed("PUT", "/users", _accounts.SaveChild),
            Signed("DELETE", "/users", _accounts.DeleteChild),
            Signed("GET", "/enquetes/*", _accounts.Questionnaire),
            Signed("POST", "/enquetes", _accounts.SaveQuestionnaire),
            Signed("PUT", "/enquetes", _accounts.SaveQuestionnaire),

            Signed("GET", "/master/companies", (_, _, _) => library.Read("companies")),
            Signed("GET", "/master/school_groups", (_, _, _) => library.Read("school_groups")),
            Signed("GET", "/master/schools", (_, _, _) => library.Read("schools")),
            Signed("GET", "/master/teachers", (_, _, _) => library.Read("teachers")),

            Signed("GET", "/informations", notices.All),
            Signed("GET", "/informations/*", notices.Open),

            // The results come with the parent code in place of a token.
            Open("POST", "/userdata/score", _plays.TakeScores),
            Signed("POST", "/userdata/progress_patch2", _plays.Corrections),
            Signed("PUT", "/userdata/progress_patch2_completed", _plays.FinishCorrections),

            Signed("GET", "/shop/operas", (_, _, _) => shop.Catalogue()),
            Signed("POST", "/shop/operas/download", (_, _, call) => shop.Addresses(call)),
            Files("GET", "/downloads/*", shop.Download),
            Files("GET", "/android/title.ab", shop.TitleArtwork),
            Files("GET", "/staging/android/title.ab", shop.TitleArtwork),

            Signed("POST", "/move_data/push", moves.Push),
            Signed("POST", "/move_data/push_completed", moves.PushCompleted),
            Signed("POST", "/move_data/cancel", moves.Cancel),
            Signed("POST", "/move_data/pop", moves.Pop),
            Signed("POST", "/move_data/pop_completed", moves.PopCompleted),
            Files("PUT", "/move_data/archives/*", moves.Upload),
            Files("GET", "/move_data/archives/*", moves.Download),
        ];
    }

    /// <summary>Never on the caller's thread: the app calls this from the one that draws.</summary>
    public Task<Answer> Handle(Request request, CancellationToken cancel = default) => Task.Run(() => Respond(request, cancel), cancel);

    /// <summary>Sets a child's course to another stage: the child's device does so when it next asks. False for a child nobody knows.</summary>
    public bool Correct(string childCode, string course, int grade, int stage) =>
        _database.Run(db => _plays.Correct(db, childCode, course, grade, stage));

    public void Dispose() => _database.Dispose();

    private async Task<Answer> Respond(Request request, CancellationToken cancel)
    {
        var key = "";
        var route = Array.Find(_routes, route => route.Method == request.Method && route.Fits(request.Address.AbsolutePath, out key));
        try
        {
            return await (route ?? throw Refusal.Unknown).Answer(new Call(request, key, []), cancel);
        }
        catch (Refusal refusal)
        {
            return Answer.Refused(refusal);
        }
        catch (Exception failure) when (IsOfDisk(failure))
        {
            _log($"error: the server's disk takes nothing at {request.Method} {route?.Path}: {failure.Message}");
            return Answer.Refused(new Refusal(507, "the server's disk takes nothing"));
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            _log($"error: the server failed at {request.Method} {route?.Path}: {failure}");
            return Answer.Refused(new Refusal(500, "the server failed"));
        }
    }

    /// <summary>It is full, or closed to the server.</summary>
    private static bool IsOfDisk(Exception failure) => failure is IOException or UnauthorizedAccessException
        or SQLiteException { Result: SQLite3.Result.Full or SQLite3.Result.IOError or SQLite3.Result.ReadOnly or SQLite3.Result.CannotOpen };

    private Route Open(string method, string path, Func<SQLiteConnection, Call, object?> desk) =>
        new(method, path, async (call, cancel) =>
        {
            var full = call with { Body = await ReadBody(call.Request.Body, cancel) };
            return Answer.Data(_database.Run(db => desk(db, full)));
        });

    private Route Signed(string method, string path, Func<SQLiteConnection, Session, Call, object?> desk) =>
        new(method, path, async (call, cancel) =>
        {
            const string scheme = "Token ";
            var header = call.Request.Authorization ?? "";
            if (!header.StartsWith(scheme) || !_sessions.TryUse(header[scheme.Length..], out var session))
                throw new Refusal(401, "sign in first");
            var full = call with { Body = await ReadBody(call.Request.Body, cancel) };
            return Answer.Data(_database.Run(db => desk(db, session, full)));
        });

    /// <summary>Files go by in pieces, while other requests are answered. Their addresses are the permission.</summary>
    private Route Files(string method, string path, Func<Database, Call, CancellationToken, Task<Answer>> desk) =>
        new(method, path, (call, cancel) => desk(_database, call, cancel));

    private static async Task<byte[]> ReadBody(Stream body, CancellationToken cancel)
    {
        var kept = new MemoryStream();
        await Pour.Into(kept, body, Limits.Body, cancel);
        return kept.ToArray();
    }
}
