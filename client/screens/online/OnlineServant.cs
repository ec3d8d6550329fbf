using System.Globalization;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Server;

namespace Corvane3.UI;

/// <summary>The screen from which rooms are hosted and joined.</summary>
public sealed class OnlineServant : Servant
{
    public const int DEFAULT_TIME = 180, DEFAULT_PORT = DuelLink.StandardPort, DEFAULT_LP = 8000, DEFAULT_HAND = 5, DEFAULT_DRAW = 1;

    /// <summary>The row of a saved or announced server that had the focus last.</summary>
    public SelectionToggle_Address? lastSelectedAddressItem { get; set; }

    public override int Depth => 1;

    public override string Label_UI => "ServantUI/OnlineReactUI.prefab";

    public override string Label_ClassicUI => "ServantUI/OnlineServantUI.prefab";

    protected override string ClassicViewCaption => "All Options";

    /// <summary>Null while the page is shown.</summary>
    private OnlineServantUI? Lobby => GetUI<OnlineServantUI>();

    /// <summary>Joins the room at an address. On false the player has been told why.</summary>
    public bool KF_OnlineGame(string? name, string? ip, string? port, string? password) =>
        MultiplayerService.JoinAs(name ?? "", ip ?? "", port ?? "", password ?? "");

    /// <summary>Hosts a room with the ten texts of <see cref="PageHost.GerHostArgs"/>, and joins it.</summary>
    /// <param name="password">Empty for a room that anybody may join.</param>
    public bool CreateServer(IReadOnlyList<string> serverArgs, string password = "") => MultiplayerService.HostLocal(password, new RoomOptions
    {
        Banlist = BanlistManager.GetIndexByName(serverArgs[1]),
        CardPool = Number(GetPoolCodeByName(serverArgs[2])),
        Mode = (RoomMode)Number(GetModeCodeByName(serverArgs[3])),
        NoCheckDeck = serverArgs[4] == "T",
        NoShuffleDeck = serverArgs[5] == "T",
        TimeLimit = Number(serverArgs[6]),
        StartLp = Number(serverArgs[7]),
        StartHand = Number(serverArgs[8]),
        DrawCount = Number(serverArgs[9]),
    });

    /// <summary>An unknown name means all cards.</summary>
    public static string GetPoolCodeByName(string pool) => RoomTexts.Pools.IndexOf(pool) is >= 0 and var code ? $"{code}" : "5";

    /// <summary>An unknown name means a single duel.</summary>
    public static string GetModeCodeByName(string mode) => $"{Math.Max(0, RoomTexts.Modes.IndexOf(mode))}";

    public override bool Launch(LaunchArguments given) => KF_OnlineGame(given.Name, given.Host, given.Port, given.Password);

    public override void Initialize()
    {
        returnServant = Game.menu;
        base.Initialize();
        Game.Link.Connection.JoinFailed += () => Program.exitOnReturn = false; // a failed join from the command line leaves a working menu
    }

    public override void ApplyShowArrangement(int preDepth)
    {
        if (Program.exitOnReturn) Program.GameQuit();
        else base.ApplyShowArrangement(preDepth);
    }

    public override void ApplyHideArrangement(int nextDepth)
    {
        base.ApplyHideArrangement(nextDepth);
        Config.Save();
        DuelLauncher.GiveUpJoin();
    }

    public override void Select(bool forced)
    {
        if (Lobby is not { } lobby) base.Select(forced);
        else if (forced || UserInput.NeedDefaultSelect()) lobby.SelectLastSelectable(lastSelectable);
    }

    public override void PerFrameFunction()
    {
        if (!NeedResponseInput()) return;
        if (UserInput.WasLeftShoulderPressed) Lobby?.PageLeft();
        if (UserInput.WasRightShoulderPressed) Lobby?.PageRight();
        base.PerFrameFunction();
    }

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
