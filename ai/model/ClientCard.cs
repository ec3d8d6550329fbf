using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;

namespace Auton.Game;

/// <summary>One card as the AI sees it. The object stays the same through all moves of the card.</summary>
public sealed partial class ClientCard
{
    /// <summary>No card has so many of one kind. A server can name them without end, and every judgement searches them.</summary>
    private const int MaxLinks = 256;

    public ClientCard(int id, CardLocation loc) : this(id, loc, -1, 0) { }

    public ClientCard(int id, CardLocation loc, int sequence, CardPosition position)
    {
        SetId(id);
        Position = position;
        Sequence = sequence;
        Location = loc;
    }

    /// <summary>The card's code; 0 while the AI does not know it.</summary>
    public int Id { get; private set; }

    /// <summary>The database record of <see cref="Id"/>, or null.</summary>
    public NamedCard? Data { get; private set; }

    public string? Name { get; private set; }

    public CardPosition Position { get; set; }

    /// <summary>The index within the location; -1 for cards of the decks.</summary>
    public int Sequence { get; set; }

    public CardLocation Location { get; set; }

    /// <summary>The card's location before its last move; 0 before the first one.</summary>
    public CardLocation LastLocation { get; set; }

    /// <summary>True for a spell or trap that its last move laid open on the field, from the hand: it was not set before.</summary>
    public bool WasPlayedFromHand { get; set; }

    /// <summary>The code that the card also counts as; 0 if none.</summary>
    public int Alias { get; set; }

    public int Level { get; set; }
    public int Rank { get; set; }
    public CardType Type { get; set; }
    public CardAttribute Attribute { get; set; }
    public CardRace Race { get; set; }
    public int Attack { get; set; }
    public int Defense { get; set; }
    public int LScale { get; set; }
    public int RScale { get; set; }
    public int LinkCount { get; set; }
    public CardLinkMarker LinkMarker { get; set; }
    public int BaseAttack { get; set; }
    public int BaseDefense { get; set; }

    /// <summary>The power expected in the battle that is being considered. Set by the code that plans the attack.</summary>
    public int RealPower { get; set; }

    /// <summary>Codes of the cards attached as Xyz materials.</summary>
    public List<int> Overlays => field ??= [];

    public int Owner { get; set; }
    public int Controller { get; set; }

    /// <summary>Nonzero while the card's effects are negated.</summary>
    public int Disabled { get; set; }

    /// <summary>True while an effect keeps the card from attacking. Only the built-in rules tell.</summary>
    public bool CannotAttack { get; set; }

    /// <summary>Nonzero once the card was summoned by its own procedure.</summary>
    public int ProcCompleted { get; set; }

    /// <summary>The card's index in the sum prompt that offers it.</summary>
    public int SelectSeq { get; set; }

    /// <summary>The card's value in a sum prompt; the smaller one if it has two.</summary>
    public int OpParam1 { get; set; }

    /// <summary>The card's second value in a sum prompt; 0 if it has only one.</summary>
    public int OpParam2 { get; set; }

    /// <summary>How many counters of any kind lie on the card.</summary>
    public int Counters { get; set; }

    public List<ClientCard> EquipCards => field ??= [];

    /// <summary>The card that this one is equipped to.</summary>
    public ClientCard? EquipTarget;

    /// <summary>The cards that have this one as their lasting target.</summary>
    public List<ClientCard> OwnTargets => field ??= [];

    public List<ClientCard> TargetCards => field ??= [];

    public bool CanDirectAttack { get; set; }

    /// <summary>True if the last battle phase prompt allowed a direct attack although the opponent had monsters.</summary>
    public bool CanPassMonsters { get; set; }

    public bool ShouldDirectAttack { get; set; }
    public bool Attacked { get; set; }

    /// <summary>True if no other attacker is left to try after this one.</summary>
    public bool IsLastAttacker { get; set; }

    public bool IsSpecialSummoned { get; set; }

    /// <summary>The turn in which it was last summoned.</summary>
    public int SummonTurn { get; set; }

    /// <summary>The card's index in each list of the last prompt that offered it, by the value of the action.</summary>
    public int[] ActionIndex => field ??= new int[16];

    /// <summary>The index of each of the card's offered effects in the activation list of the main phase prompt, by its text id.</summary>
    public Dictionary<int, int> ActionActivateIndex => field ??= [];

    public void SetId(int id)
    {
        if (Id == id) return;
        Id = id;
        Data = NamedCardsManager.GetCard(id);
        Name = Data?.Name;
        Alias = Data?.Alias ?? 0;
    }

    /// <summary>Links this card to a lasting target, once however often the rules name it.</summary>
    public void AddTarget(ClientCard target)
    {
        if (TargetCards.Contains(target) || TargetCards.Count == MaxLinks || target.OwnTargets.Count == MaxLinks) return;
        TargetCards.Add(target);
        target.OwnTargets.Add(this);
    }

    public void EquipTo(ClientCard target)
    {
        EquipTarget?.EquipCards.Remove(this);
        EquipTarget = target;
        if (target.EquipCards.Count < MaxLinks) target.EquipCards.Add(this);
    }

    /// <summary>Removes every lasting target link from and to this card.</summary>
    public void ClearCardTargets()
    {
        foreach (var card in TargetCards) card.OwnTargets.Remove(this);
        foreach (var card in OwnTargets) card.TargetCards.Remove(this);
        TargetCards.Clear();
        OwnTargets.Clear();
    }

    /// <summary>Removes the card's equipment, counters and lasting targets, which do not follow it to another location.</summary>
    public void DropLinks()
    {
        ClearCardTargets();
        Counters = 0;
        EquipTarget?.EquipCards.Remove(this);
        EquipTarget = null;
        foreach (var card in EquipCards) card.EquipTarget = null;
        EquipCards.Clear();
    }

    public override string ToString() => $"{Name ?? Id.ToString()} ({Location} {Sequence})";
}
