using Corvane3.Loop;
using Corvane3.Net;

namespace Corvane3.Tools.Lab;

/// <summary>The game in a room of its own. The AI takes the other seat once the player is ready.</summary>
public sealed class HostedRoomScene : GameScene
{
    public override string Name => "room";

    public override void Start(LabStage stage)
    {
        base.Start(stage);
        HostAsync(Corvane3.Program.instance).Forget();
    }

    private static async Task HostAsync(Corvane3.Program game)
    {
        await Frame.Until(() => game.BootScreen is null);
        MultiplayerService.HostLocal("");
        await Frame.Until(() => MultiplayerService.SelfReady);
        DuelLauncher.StartAuton(BotRoster.Default.command, JoinRequest.Loopback, MultiplayerService.HostedPort, "", lockHand: true);
        UI.RoomServant.SoloLockHand = true;
    }
}
