/*
 * Goes through the app's own menus, where Play opens the scene directly. Prepare stores a user who
 * stands at the wanted grade and stage; Run then taps its way on, lets a Pupil play each hand and
 * waits for the result to lead back. A way that is blocked ends in an exception.
 */
using Corvane2018.InGame;
using Engine;
using Preview;

namespace Robot;

/// <summary>A child's sight-reading of one day: from the main menu through both hands and the result back to the menu.</summary>
public sealed class Day(Player player, int grade, int stage)
{
    /// <summary>
    /// One id for the account, the data folder and the selected user; the three must agree.
    /// </summary>
    private const string Child = "robot1";

    /// <summary>Says what the day has brought.</summary>
    public string Run(Func<Pupil> makePupil, string? pictures)
    {
        Prepare();
        player.Open("MainMenu");
        player.Wait(1);
        Shot("1-menu");
        player.Tap("sight");
        player.Wait(1);
        // Each hand gets a new pupil with an empty list, so its first question counts as new even
        // if it equals the other hand's last.
        makePupil().Play();
        player.Wait(5);
        Shot("2-right-hand");
        player.Tap("next");
        player.Wait(1);
        makePupil().Play();
        player.Wait(8);
        Shot("3-result");
        // Looks once a virtual second; patience runs from 60 down to 0, so the 61st wait ends in
        // the exception.
        for (var patience = 60; !IsOpen("menu"); patience--)
        {
            player.Wait(1);
            if (patience == 0)
                throw new InvalidOperationException($"the result of grade {grade}, stage {stage} does not lead on");
        }

        player.Tap("menu");
        player.Wait(2);
        Shot("4-menu");
        if (IsOpen("sight"))
            throw new InvalidOperationException("the course does not rest after its play");
        var next = CurrentUser.Info.GetCurrentStage(new InGameCategoryInfo(Category.FirstLookingRight));
        return $"{string.Join(" and ", DataInterface.Instance.Results.Select(result => $"{result.Score} points ({result.Medal})"))}, next: grade {next?.Grade}, stage {next?.Stage}";

        void Shot(string what)
        {
            if (pictures != null)
                player.Shot(Path.Combine(pictures, $"{grade}-{stage}-day-{what}.png"));
        }
    }

    /// <summary>
    /// A button that is there but cannot be pressed counts as not open.
    /// </summary>
    private static bool IsOpen(string button) => Scenes.FindAll<Button>().Exists(one => one.Name == button && one.Interactable);

    private void Prepare()
    {
        using (var family = Account.OpenAccounts())
            family.Insert(new AccAccountUser(Child, 1, "ロボ", "07", 0));
        var json = new UserJson();
        (json.FirstLooking.grade, json.FirstLooking.stage) = (grade, stage);
        new JsonOnceDataService(Path.Combine(Defines.BACKUP_NAME, Child), Defines.USER_DAT).Set(json).Wait();
        Corvane2018.Sequence.SelectedUser.Instance.ID = Child;
    }
}
