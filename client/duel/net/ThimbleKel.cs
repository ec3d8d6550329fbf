using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network.Enums;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Rules.Messages;
using Corvane3.Server;
using Corvane3.UI;
using Corvane3.UI.Popup;
using Thimble;

namespace Corvane3;

/// <summary>Joins the in-process host to the duel screen. Its messages take the same road as those of a server.</summary>
public sealed class ThimbleKel : IDisposable
{
    /// <summary>What goes wrong while a duel starts belongs to that duel, not to the one that is still on screen.</summary>
    private List<string>? startProblems;

    private string opponent = "";

    public ThimbleKel() => Host = new Zephyro(CardRules.Current(), Receive, Report);

    public Zephyro Host { get; }

    private static Program Game => Program.instance;

    /// <summary>Starts a scripted duel. If it returns false, the player has been told why.</summary>
    /// <param name="path">A script in the data folder, such as "Puzzle/name.lua".</param>
    /// <param name="returnTo">Where leaving the duel leads; the puzzle screen by default.</param>
    public bool StartPuzzle(string path, Servant? returnTo = null)
    {
        TcpHelper.CloseConnection();
        TcpHelper.DropReceived();
        opponent = "";
        RoomServant.Origin = RoomOrigin.Remote; // the last room says nothing about this duel
        startProblems = [];
        var isStarted = Host.StartPuzzle(path);
        var problems = startProblems;
        startProblems = null;
        if (!isStarted)
        {
            TellFailure(Path.GetFileNameWithoutExtension(path), problems);
            return false;
        }
        var setup = Game.kelcore.Setup;
        setup.currentPuzzle = Path.ChangeExtension(path, null);
        Config.Set(Puzzles.Puzzle.Entered(setup.currentPuzzle), true);
        Config.Save();
        setup.condition = KelCore.Condition.Duel;
        setup.isFirst = true;
        setup.timeLimit = 0;
        setup.inPuzzle = true;
        setup.handler = Response;
        setup.SetAiName(opponent); // the table is dressed before the messages are shown
        Game.kelcore.returnServant = returnTo ?? Game.puzzle;
        Game.kelcore.Hide(Servant.DuelDepth); // a duel that replaces another gets a showing of its own
        Game.ShiftToServant(Game.kelcore);
        problems.ForEach(Game.kelcore.StocMessage_Error);
        return true;
    }

    /// <summary>Passes the answer on. An instance method, so that the sandbox can tell its own handler by the delegate's target.</summary>
    public void Response(byte[] answer) => Host.Response(answer);

    /// <summary>Plays a classic replay with nothing hidden, and returns it as a duel record.</summary>
    public byte[] GetZRP3dBuffer(ZRP replay, int nearPlayer = 0) => Host.GetZRP3dBuffer(replay, nearPlayer);

    private void Receive(ReadOnlySpan<byte> packet)
    {
        if (packet is [(byte)StocMessage.GameMsg, (byte)GameMessage.AiName, ..]) opponent = Package.Parse(packet[1..]).Read<AiName>().ToString();
        Game.Link.Connection.Inject(packet);
    }

    /// <summary>Ends the duel; another puzzle can be started afterwards.</summary>
    public void Dispose() => Host.Dispose();

    /// <summary>A script's mistake takes longer to read than a notice stays.</summary>
    private static void TellFailure(string puzzle, List<string> problems)
    {
        problems.ForEach(problem => Log.Warn($"Puzzle: {problem}"));
        var notice = Loc.Text("Puzzle <#FF0000>[?]</color> couldn't be started.").Replace("<#FF0000>[?]</color>", puzzle);
        Game.ui_.ShowText(Loc.Text("Puzzles"), string.Join('\n', [notice, .. problems]), PopupTextAlignment.Left);
    }

    private void Report(string problem)
    {
        if (startProblems is null) Game.kelcore.StocMessage_Error(problem);
        else startProblems.Add(problem);
    }
}
