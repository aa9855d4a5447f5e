/*
 * Binds each screen's name to a lambda, so a scene object is built only when its factory runs, not
 * at registration. AppStart.Begin calls Register before any scene is loaded, and Program then adds
 * DiskTrouble itself and loads the first screen by name. MockLoginPresenter also reads
 * Scenes.Names for its menu, so a name added here turns up there as well.
 */
using Engine;

namespace Corvane2018;

/// <summary>Every screen by the name under which others open it.</summary>
public static class AppScenes
{
    public static void Register()
    {
        Scenes.Register("FlickPage", () => new TestFlickPage());
        Scenes.Register("WorldSample", () => new WorldSampleScene());
        Scenes.Register("Demo", () => new DemoScene());
        Scenes.Register("StartMenu", () => new StartMenu.StartMenuScene());
        Scenes.Register("MainMenu", () => new MainMenu.MainMenuScene());
        Scenes.Register("KeyboardSample", () => new Keyboard.KeyboardSampleScene());
        Scenes.Register("MockLogin", () => new MockLoginScene());
        Scenes.Register("AccountDebug", () => new AccountDebugScene());
        Scenes.Register("ParentRegister", () => new Tavik.Renewal.ParentRegisterScene());
        Scenes.Register("UserSetting", () => new Tavik.Renewal.UserSettingScene());
        Scenes.Register("UserRows", () => new UserRowsScene());
        Scenes.Register("UserSelect", () => new Tavik.Renewal.UserSelectScene());
        Scenes.Register("MidiTest", () => new quenteralMidi.MidiTestScene());
        // The global:: prefix is needed because Corvane2018.InGame exists too, and inside this
        // namespace a bare InGame would mean that one.
        Scenes.Register("StaffDemo", () => new global::InGame.corvane2018.StaffDemoScene());
        Scenes.Register("InGame", () => new global::InGame.corvane2019.InGameScene());
        Scenes.Register("InGameResult", () => new InGameResultScene());
        Scenes.Register("StageSelect", () => new global::InGame.corvane2019.StageSelectScene());
    }
}
