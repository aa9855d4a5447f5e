/*
 * Gives each test its own HomeServer in a new temporary folder, with two devices signed in and one
 * child stored for Home. Start runs before and Stop after every test; Restart changes the server
 * in between, while folders, log and Clock stay. Log gathers the server's lines, and Stop fails
 * the test if one begins with "error".
 */
using FamilyServer;

namespace Tests.Serving;

/// <summary>A server over an empty folder, with two families.</summary>
public abstract class ServerFixture
{
    protected const string Child = "kodomo";

    private protected Clock Clock { get; private set; } = null!;

    private protected Device Home { get; private set; } = null!;

    private protected Device Stranger { get; private set; } = null!;

    protected HomeServer Server { get; private set; } = null!;

    protected string Root { get; private set; } = "";

    protected string Content => Path.Combine(Root, "content");

    protected string Data => Path.Combine(Root, "data");

    protected List<string> Log { get; } = [];

    [SetUp]
    public async Task Start()
    {
        Root = Directory.CreateTempSubdirectory("server").FullName;
        Directory.CreateDirectory(Content);
        Log.Clear();
        Clock = new();
        Server = new(Data, Content, Log.Add, Clock);
        Home = await new Device(Server, "HomeHome2345").SignIn();
        Stranger = await new Device(Server, "Stranger2345").SignIn();
        await Home.Get("POST", "/users", new { code = Child, nickname = "はな", first_name = "花子", last_name = "山田", avatar = "03", slot_no = 2 });
    }

    [TearDown]
    public void Stop()
    {
        Server.Dispose();
        Directory.Delete(Root, recursive: true);
        // Comes last, so that the server is closed and the folder deleted even when this check
        // fails.
        Assert.That(Log.Where(line => line.StartsWith("error")), Is.Empty);
    }

    protected void Restart()
    {
        Server.Dispose();
        Server = new(Data, Content, Log.Add, Clock);
    }
}
