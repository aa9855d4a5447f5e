/*
 * Damages the preferences file and checks that the parent code survives, with StartAnew standing
 * for a restart of the app.
 */
using Engine;

namespace Tests.Storage;

public sealed class PreferencesTest : OwnFolders
{
    [Test]
    public void ADamagedFileDoesNotLoseTheFamilysCode()
    {
        var code = QuenteralNative.GetParentCode();
        var file = Path.Combine(Folders.Data, "preferences.json");
        // Valid JSON cut off inside the value, as by an interrupted write.
        File.WriteAllText(file, "{\"ParentCode\": \"");
        StartAnew();

        Assert.That(QuenteralNative.GetParentCode(), Is.EqualTo(code));
        Preferences.Set("Other", 5);
        StartAnew();

        Assert.That((Preferences.GetString("ParentCode"), Preferences.GetInt("Other")), Is.EqualTo((code, 5)));
        Assert.That(Logged, Has.One.StartsWith("error: preferences.json is damaged"));
    }

    /// <summary>Other folders for a moment make the preferences forget what they hold in memory.</summary>
    private void StartAnew()
    {
        Folders.Under(Path.Combine(Root, "another"));
        Preferences.Has("anything");
        Folders.Under(Root);
    }
}
