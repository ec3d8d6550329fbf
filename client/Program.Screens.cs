using Corvane3.UI;

namespace Corvane3;

public sealed partial class Program
{
    public SettingServant setting { get; private set; } = null!;
    public MainMenu menu { get; private set; } = null!;
    public SoloSelector solo { get; private set; } = null!;
    public OnlineServant online { get; private set; } = null!;
    public PuzzlePortal puzzlePortal { get; private set; } = null!;
    public PuzzleSelector puzzle { get; private set; } = null!;
    public ReplaySelector replay { get; private set; } = null!;
    public CutinViewer cutin { get; private set; } = null!;
    public MateViewer mate { get; private set; } = null!;
    public DeckSelector deckSelector { get; private set; } = null!;
    public Appearance appearance { get; private set; } = null!;
    public CharacterSelector character { get; private set; } = null!;
    public KelCore kelcore { get; private set; } = null!;
    public RoomServant room { get; private set; } = null!;
    public DeckEditor deckEditor { get; private set; } = null!;
    public OnlineDeckViewer onlineDeckViewer { get; private set; } = null!;
    public DeckBrowser deckBrowser { get; private set; } = null!;
    public DuelLegends duelLegends { get; private set; } = null!;

    /// <summary>Adds all screens of the game, in the order in which they are started and stepped. Each loads its view when it is first needed.</summary>
    public void AddScreens()
    {
        setting = AddServant<SettingServant>();
        menu = AddServant<MainMenu>();
        solo = AddServant<SoloSelector>();
        online = AddServant<OnlineServant>();
        puzzlePortal = AddServant<PuzzlePortal>();
        puzzle = AddServant<PuzzleSelector>();
        replay = AddServant<ReplaySelector>();
        cutin = AddServant<CutinViewer>();
        mate = AddServant<MateViewer>();
        deckSelector = AddServant<DeckSelector>();
        appearance = AddServant<Appearance>();
        character = AddServant<CharacterSelector>();
        kelcore = AddServant<KelCore>();
        room = AddServant<RoomServant>();
        deckEditor = AddServant<DeckEditor>();
        onlineDeckViewer = AddServant<OnlineDeckViewer>();
        deckBrowser = AddServant<DeckBrowser>();
        duelLegends = AddServant<DuelLegends>();
    }
}
