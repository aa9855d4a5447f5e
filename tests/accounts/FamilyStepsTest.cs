/*
 * Plays a script of steps through the app with a Player, then compares what was stored on both
 * sides, in the device's accounts and in the server's database. The smooth script and the troubled
 * one must end alike, with one parent and the same three children.
 */
using Engine;
using Preview;
using SQLite;
using Tavik.API;
using Tavik.API.APIClient;
using Workshop;

namespace Tests.Accounts;

/// <summary>The whole way of a new family, as ./preview plays it.</summary>
public sealed class FamilyStepsTest
{
    private static readonly (int, string)[] Children = [(1, "ひなた"), (2, "さくら"), (3, "そうた")];

    [TestCase("family.steps")]
    [TestCase("family-in-trouble.steps")]
    public void AParentRegistersAndBringsThreeChildren(string steps)
    {
        var sink = Log.Sink;
        Log.Sink = _ => { };
        try
        {
            // Declared inside the try, so the player is disposed before finally puts the old sink
            // back, and its last lines are silenced too.
            using var player = new Player();
            player.Open("Demo");
            var script = new Script(player, _ => { });
            foreach (var line in File.ReadLines(Path.Combine(Checkout.Find()!, "tests", "steps", steps)))
                script.Do(line);

            Assert.That(Parent.IsRegistered, Is.True);
            using var device = Account.OpenAccounts();
            Assert.That(device.GetList<AccAccountUser>().Select(child => (child.slot_no, child.nickname)), Is.EquivalentTo(Children));

            Web.Reset();
            using var server = new SQLiteConnection(Path.Combine(Folders.Server, "server.sqlite3"));
            // Expects exactly one row, so a registration that had to be repeated must not leave a
            // second parent.
            Assert.That(server.QueryScalars<string>("SELECT LastName FROM Parent"), Is.EqualTo(new[] { "佐藤" }));
            Assert.That(server.QueryScalars<string>("SELECT Code FROM Child"), Is.EquivalentTo(device.GetList<AccAccountUser>().Select(child => child.user_id)));
        }
        finally
        {
            Log.Sink = sink;
        }
    }
}
