using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game;

/// <summary>One player's side of the field, with the queries that executors use.</summary>
public sealed partial class ClientField(int player = 0)
{
    private const int MonsterZones = 7;
    private const int SpellZones = 8;
    public const int MainZones = 5;
    private const int FieldZone = 5;

    public List<ClientCard> Hand { get; private set; } = [];

    /// <summary>The monster zones: 0 to 4 are the main ones, 5 and 6 the extra monster zones.</summary>
    public ClientCard?[] MonsterZone { get; private set; } = new ClientCard?[MonsterZones];

    /// <summary>The spell and trap zones: 0 to 4 are the main ones, 5 is the field zone.</summary>
    public ClientCard?[] SpellZone { get; private set; } = new ClientCard?[SpellZones];

    public List<ClientCard> Graveyard { get; private set; } = [];
    public List<ClientCard> Banished { get; private set; } = [];
    public List<ClientCard> Deck { get; private set; } = [];
    public List<ClientCard> ExtraDeck { get; private set; } = [];

    public int LifePoints;

    /// <summary>This side's monster in the current battle.</summary>
    public ClientCard? BattlingMonster;

    public bool UnderAttack;

    /// <summary>True if two players take turns on this side, so that cards of both lie there.</summary>
    public bool IsShared { get; set; }

    /// <summary>Text ids of the lasting effects on this player.</summary>
    public HashSet<int> HintDescriptions { get; private set; } = [];

    /// <summary>Clears the side for a new duel and fills the decks with unknown cards.</summary>
    public void Init(int deck, int extra)
    {
        Hand = [];
        MonsterZone = new ClientCard?[MonsterZones];
        SpellZone = new ClientCard?[SpellZones];
        Graveyard = [];
        Banished = [];
        Deck = Unknown(deck, CardLocation.Deck);
        ExtraDeck = Unknown(extra, CardLocation.Extra);
        HintDescriptions = [];
        IsShared = false;
    }

    /// <summary>Creates a card of this side's deck, with the code 0 if the AI has not seen it.</summary>
    public ClientCard NewCard(int code, CardLocation location) => new(code, location) { Owner = player, Controller = player };

    private List<ClientCard> Unknown(int count, CardLocation location) =>
        [.. Enumerable.Range(0, count).Select(_ => NewCard(0, location))];
}
