using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game;

/// <summary>One player's side of the field, with all that executors ask of it.</summary>
public sealed partial class ClientField(int player = 0)
{
    private const int MonsterZones = 7;
    private const int SpellZones = 8;
    private const int MainZones = 5;
    private const int FieldZone = 5;

    public List<ClientCard> Hand { get; private set; } = [];

    /// <summary>0 to 4 are the main zones, 5 and 6 the extra monster zones.</summary>
    public ClientCard?[] MonsterZone { get; private set; } = new ClientCard?[MonsterZones];

    /// <summary>0 to 4 are the spell and trap zones, 5 the field zone.</summary>
    public ClientCard?[] SpellZone { get; private set; } = new ClientCard?[SpellZones];

    public List<ClientCard> Graveyard { get; private set; } = [];
    public List<ClientCard> Banished { get; private set; } = [];
    public List<ClientCard> Deck { get; private set; } = [];
    public List<ClientCard> ExtraDeck { get; private set; } = [];

    public int LifePoints;

    /// <summary>This side's monster in the battle at hand.</summary>
    public ClientCard? BattlingMonster;

    public bool UnderAttack;

    /// <summary>Descriptions of the effects that last on this player.</summary>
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
    }

    /// <summary>A card that comes with this side's deck; 0 for one that the AI has not seen.</summary>
    public ClientCard NewCard(int code, CardLocation location) => new(code, location) { Owner = player, Controller = player };

    private List<ClientCard> Unknown(int count, CardLocation location) =>
        [.. Enumerable.Range(0, count).Select(_ => NewCard(0, location))];
}
