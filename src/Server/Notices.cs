/*
 * Lists the notices for a signed-in parent and records which ones that parent has opened. The
 * texts come from the library at each call, while ReadNotice rows in the database remember the
 * reading; both paths shape their answer through Written.
 */
using SQLite;

namespace FamilyServer;

/// <summary>The notices, newest first, each with its mark until this parent has opened it.</summary>
internal sealed class Notices(Library library)
{
    public object All(SQLiteConnection db, Session who, Call call)
    {
        var read = db.Table<ReadNotice>().Where(notice => notice.ParentId == who.ParentId).Select(notice => notice.NoticeId).ToHashSet();
        var newestFirst = library.Notices().OrderByDescending(notice => notice.Day).ThenByDescending(notice => notice.Id);
        return new { Informations = newestFirst.Select(notice => Written(notice, unread: !read.Contains(notice.Id))).ToList(), NextId = 0 };
    }

    public object Open(SQLiteConnection db, Session who, Call call)
    {
        // The number is compared as text, so a key of "07" does not find notice 7, and a key that
        // is no number is simply unknown.
        var notice = library.Notices().FirstOrDefault(notice => notice.Id.ToString() == call.Key) ?? throw Refusal.Unknown;
        db.InsertOrReplace(new ReadNotice { ParentId = who.ParentId, NoticeId = notice.Id });
        return Written(notice, unread: false);
    }

    private static object Written(Notice notice, bool unread) =>
        new { notice.Id, notice.Title, notice.Body, Unread = unread, PublishedAt = notice.Day.ToString("yyyy-MM-dd") + " 00:00:00" };
}
