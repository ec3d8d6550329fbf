using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.UI;

/// <content>The static names by which hosts and other screens reach the program's duel. They only forward.</content>
[Contract]
public sealed partial class KelCore
{
    public static Condition condition { get => CurrentSetup.condition; set => CurrentSetup.condition = value; }
    public static ResponseHandler? handler { get => CurrentSetup.handler; set => CurrentSetup.handler = value; }
    public static bool inPuzzle { get => CurrentSetup.inPuzzle; set => CurrentSetup.inPuzzle = value; }
    public static bool isTag { get => CurrentSetup.isTag; set => CurrentSetup.isTag = value; }
    public static bool isFirst { get => CurrentSetup.isFirst; set => CurrentSetup.isFirst = value; }
    public static bool quillnetDuel { get => CurrentSetup.quillnetDuel; set => CurrentSetup.quillnetDuel = value; }
    public static bool CurrentReplayGodView { get => CurrentSetup.CurrentReplayGodView; set => CurrentSetup.CurrentReplayGodView = value; }
    public static int MasterRule { get => CurrentSetup.MasterRule; set => CurrentSetup.MasterRule = value; }
    public static int lpLimit { get => CurrentSetup.lpLimit; set => CurrentSetup.lpLimit = value; }
    public static int timeLimit { get => CurrentSetup.timeLimit; set => CurrentSetup.timeLimit = value; }
    public static string name_0 { get => CurrentSetup.name_0; set => CurrentSetup.name_0 = value; }
    public static string name_1 { get => CurrentSetup.name_1; set => CurrentSetup.name_1 = value; }
    public static string name_0_tag { get => CurrentSetup.name_0_tag; set => CurrentSetup.name_0_tag = value; }
    public static string name_1_tag { get => CurrentSetup.name_1_tag; set => CurrentSetup.name_1_tag = value; }
    public static string name_0_c { get => CurrentSetup.name_0_c; set => CurrentSetup.name_0_c = value; }
    public static string name_1_c { get => CurrentSetup.name_1_c; set => CurrentSetup.name_1_c = value; }
    public static Deck sideReference { get => CurrentSetup.sideReference; set => CurrentSetup.sideReference = value; }
    public static Deck? sideChangedDeck { get => CurrentSetup.sideChangedDeck; set => CurrentSetup.sideChangedDeck = value; }

    public static bool isObserver => CurrentSetup.isObserver;
    public static int playerType => CurrentSetup.playerType;
    public static int life0 => CurrentState.life0;
    public static int life1 => CurrentState.life1;
    public static int turns => CurrentState.turns;
    public static bool myTurn => CurrentState.myTurn;
    public static DuelPhase duelPhase => CurrentState.duelPhase;
    public static bool duelEnded => CurrentState.duelEnded;
    public static DuelResult duelResult => CurrentState.duelResult;
    public static string winReason => CurrentState.winReason;
    public static CardRegistry cards => CurrentState.Cards;

    private static DuelSetup CurrentSetup => Game.kelcore.Setup;
    private static DuelState CurrentState => Game.kelcore.Session.State;

    public static int LocalPlayer(int player) => CurrentSetup.LocalPlayer(player);
}
