/*
 * Makes saving fail in two ways, with SQLite's query_only switch and with a folder that stands
 * where a file has to be written, then clears the way and checks that no play was lost. The child
 * and its databases come from Family. ComeBack selects the child again and books what is due,
 * after which the stages must have moved on.
 */
using Corvane2018.InGame;
using Engine;
using SQLite;

namespace Tests.Accounts;

/// <summary>The disk takes nothing for a while. Whatever the child plays meanwhile is there as soon as there is room again.</summary>
public sealed class DiskTest : Family
{
    private static readonly InGameCategoryInfo Reading = new(Category.Reading), Rhythm = new(Category.Bongo);

    private static SQLiteDataService Results => (SQLiteDataService)Child.IData;

    private string Unfinished => Path.Combine(Folders.Data, "usr", Hana, Defines.USER_DAT + ".new");

    [Test]
    public async Task PlaysThatTheDatabaseRefusedAreStoredLater()
    {
        Child.StageUpdate(Reading, 1, 5);
        Child.StageUpdate(Rhythm, 1, 5);
        Results.Execute("PRAGMA query_only = ON");
        Assert.That(() => Child.SaveResults([new Result(Category.Reading, 1, 5, 999)]), Throws.InstanceOf<SQLiteException>());
        // A second refused play must not push out the first: both are counted after ComeBack.
        Assert.That(() => Child.SaveResults([new Result(Category.Bongo, 1, 5, 999)]), Throws.InstanceOf<SQLiteException>());
        Results.Execute("PRAGMA query_only = OFF");
        await ComeBack();

        Assert.That(Child.IResult.GetTodayInGameCategoryStudyResults(), Has.Count.EqualTo(2));
        Assert.That((Stage(Reading), Stage(Rhythm)), Is.EqualTo((6, 6)));
    }

    [Test]
    public void RoomThatComesJustBeforeTheAppClosesIsEnough()
    {
        Game.Begin();
        Scenes.Spawn(new Node { Behaviours = [new LastChance()] });
        Results.Execute("PRAGMA query_only = ON");
        Assert.That(() => Child.SaveResults([new Result(Category.Reading, 1, 5, 999)]), Throws.InstanceOf<SQLiteException>());
        Results.Execute("PRAGMA query_only = OFF");
        // Nothing else is called between the return of room and the check, so the play has to be
        // stored while the game ends.
        Game.End();

        // A connection of its own reads what is on the disk, not what the child still holds in
        // memory.
        using var results = new UserSQLiteDataService("usr/" + Hana, Defines.USER_DB);
        Assert.That(results.GetTodayInGameCategoryStudyResults(), Has.Count.EqualTo(1));
    }

    [Test]
    public async Task WhatPlaysHaveEarnedOutlivesAFileThatCannotBeWritten()
    {
        Child.StageUpdate(Reading, 1, 5);
        Child.StageUpdate(Rhythm, 1, 5);
        await Child.IUserData.Get<UserJson>();
        // A folder of this name cannot be opened as a file, hence the UnauthorizedAccessException
        // below.
        Directory.CreateDirectory(Unfinished);
        foreach (var game in new[] { Category.Reading, Category.Bongo })
        {
            // The result itself is saved, as the database is not hindered; only the booking fails.
            // It fails for both games in turn, and each must still go from stage 5 to 6 later.
            Child.SaveResults([new Result(game, 1, 5, 999)]);
            Assert.That(Child.BookEarnings, Throws.InstanceOf<UnauthorizedAccessException>());
        }

        Directory.Delete(Unfinished);
        await ComeBack();

        Assert.That((Stage(Reading), Stage(Rhythm)), Is.EqualTo((6, 6)));
    }

    private static int Stage(InGameCategoryInfo course) => Child.GetCurrentStage(course)!.Stage;

    /// <summary>As the menu does it: the child is read from the disk, then gets what is due.</summary>
    private static async Task ComeBack()
    {
        await Account.Instance.SelectUser(Hana);
        await Child.BookEarnings();
    }
}
