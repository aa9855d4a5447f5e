/*
 * Checks what a parent reads when saving fails, and that a child known only to the device reaches
 * the server with the next save. Each test gets a new Player on the Demo scene and a silenced
 * Log.Sink, which Close puts back. After each step the tests let the game run on with Wait before
 * they read the screen or a task.
 */
using System.Net;
using Corvane2018.Sequence;
using Engine;
using Preview;
using Tavik.API.APIClient;
using Tavik.Renewal;

namespace Tests.Accounts;

/// <summary>What a parent reads and can do when the server does not want what the app has.</summary>
public sealed class TroubleTest
{
    /// <summary>
    /// Markup, quotes and brackets in one name: it has to reach the screen and the server
    /// unchanged.
    /// </summary>
    private const string Name = "<b>\"'[は:x]";

    private Action<string> _sink = null!;
    private Player _player = null!;

    [SetUp]
    public void Open()
    {
        (_sink, Log.Sink) = (Log.Sink, _ => { });
        _player = new Player();
        _player.Open("Demo");
    }

    [TearDown]
    public void Close()
    {
        _player.Dispose();
        Log.Sink = _sink;
    }

    [TestCase(HttpStatusCode.UnprocessableEntity, "受け付けられません")]
    [TestCase(HttpStatusCode.InternalServerError, "つながりません")]
    [TestCase(HttpStatusCode.Unauthorized, "つながりません")]
    [TestCase(HttpStatusCode.InsufficientStorage, "保存できません")]
    [TestCase(null, "つながりません")]
    public void AFailureSaysWhatHelps(HttpStatusCode? status, string title)
    {
        // Not awaited, because the task ends only after the dialog is closed further down. A
        // status of null is a request that got no answer.
        var saved = ServerTrouble.Do(() => throw new HttpRequestException("", null, status));
        _player.Wait(1);
        Assert.That(_player.TextOf("title"), Is.EqualTo(title));
        _player.Tap("close");
        _player.Wait(1);
        // Asks for completion first, as Result would block on an unfinished task. False tells the
        // caller that nothing was saved.
        Assert.That(saved.IsCompletedSuccessfully && !saved.Result);
    }

    /// <summary>Its database was lost, or the family now plays on another server.</summary>
    [Test]
    public void AChildThatTheServerHasLostComesBackWithTheNextSave()
    {
        using (var accounts = Account.OpenAccounts())
            accounts.Insert(new AccAccountUser("hana23", 2, Name, "03", 0));
        // Has to be set before UserSetting opens, since it picks the child in slot 2, the one just
        // added to the device alone.
        SelectedUser.Instance.SlotNo = 2;
        _player.Open("UserSetting");
        _player.Wait(1);
        Assert.That(_player.TextOf("userIcon/name"), Is.EqualTo(Name));
        foreach (var field in new[] { "family-name", "first-name" })
        {
            _player.Tap(field);
            _player.Type("佐藤");
        }

        _player.Tap("save");
        _player.Wait(1);

        var known = Tavik.API.User.Find("hana23");
        _player.Wait(1);
        Assert.That(known.Result!.NickName, Is.EqualTo(Name));
    }
}
