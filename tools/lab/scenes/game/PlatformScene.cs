using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Server;
using Corvane3.StandIn;

namespace Corvane3.Tools.Lab;

/// <summary>The game with a stand-in platform, whose watch list shows sample rooms. Option: services, the Services.json of a running platform.</summary>
public sealed class PlatformScene : GameScene
{
    private static readonly string[] Duelists =
        ["Dorrel", "Wren", "<b>Tam</b>", "沼地旅人", "Marguerite of the Long Causeway", "Pike", "Ansel", "Oda", "Bram", "Isk"];

    public override string Name => "platform";

    public override void Start(LabStage stage)
    {
        var path = stage.Option("services", "");
        if (path != "") LabUsageException.ThrowIfNoFile(path);
        SafeFile.WriteText(DataFolder.Current.PathOf("Data/Services.json"), path == "" ? StartStandIn() : File.ReadAllText(path));
        Play(stage);
    }

    private static string StartStandIn()
    {
        var platform = new StandInPlatform(ArcanServer.CreateServer);
        Frame.Ending.Register(() => Task.Run(platform.Dispose).Forget());
        PlatformSamples.Fill(platform);
        foreach (var name in Duelists) platform.Accounts.SignIn(new() { ["account"] = name, ["password"] = $"{Guid.NewGuid()}" });
        foreach (var (index, pair) in Duelists.Select(name => new QuillnetRoomUser { username = name }).Chunk(2).Index())
            platform.Arena.SampleRooms.Enqueue(new QuillnetRoom { id = $"S{index}", users = pair });
        return platform.ServicesJson;
    }
}
