using System.Runtime.CompilerServices;
using ArcanSharp.Network.Enums;
using Corvane3.Engine.Input;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

/// <summary>The started game with a deck for each seat, and a note of what its duel server has sent.</summary>
internal sealed class LinkedGame : IDisposable
{
    private readonly StartedGame game = new();

    /// <param name="services">The text of "Data/Services.json".</param>
    public LinkedGame(string? services = null)
    {
        if (services is not null) Folder.Write("Data/Services.json", services);
        game.Start();
        var deck = Folder.Read("Data/Auton/Decks/AI_Test.zdk");
        Folder.Write("Deck/Mine.zdk", deck);
        Folder.Write("Deck/Tom's Decks/It's his.zdk", deck);
        Folder.Write("Deck/Empty.zdk", "#main\n#extra\n!side\n");
        Config.SetConfigDeck("Mine", needCheck: false);
        Link.Connection.Receiving += packet => Received.Add((StocMessage)packet[0]);
        Notices.Clear();
    }

    public Program Program => game.Program;

    public InputCollector User => game.User;

    public DuelLink Link => Program.Link;

    public TestFolder Folder => game.Folder;

    public List<string> Notices => game.Notices;

    public List<StocMessage> Received { get; } = [];

    /// <summary>The popup that can be answered now.</summary>
    public UI.Popup.Popup? Popup => Program.ui_.Holders.Top is UI.Popup.Popup { inTransition: false } open ? open : null;

    public static AiCommand Opponent(string deck = "Tom's Decks/It's his") => BotRoster.CommandFor(BotRoster.ForDeck(deck), deck);

    public void Until(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "") => WaitUntil(condition, game.Step, what);

    public void Step() => game.Step();

    /// <summary>Presses a key as soon as no curtain keeps it from the screen.</summary>
    public void Press(Key key)
    {
        Until(() => !game.User.IgnoresKeys());
        game.Press(key);
    }

    /// <summary>Takes the first turn whenever the player is asked.</summary>
    public void UntilDuel() => Until(() =>
    {
        (Popup as UI.Popup.PopupYesOrNo)?.OnDecide();
        return Program.kelcore.showing;
    });

    /// <summary>Waits for a message that stays until it is read, confirms it, and returns its text.</summary>
    public string ReadAlert()
    {
        Until(() => Popup is UI.Popup.PopupConfirm);
        var text = Popup!.args[1];
        Popup.OnDecide();
        return text;
    }

    /// <summary>Waits until the player is on a screen that takes input, with no connection, server, port or AI thread left.</summary>
    public void UntilOutside()
    {
        Until(() => Program.currentServant is not (RoomServant or KelCore) && Program.currentServant!.NeedResponseInput());
        Until(() => Link.Ai.Running == 0);
        Assert.False(TcpHelper.Connected);
        Assert.False(Link.Server.IsRunning);
    }

    public void Dispose() => game.Dispose();
}
