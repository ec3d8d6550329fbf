using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3;

namespace ArcanSharp.KelWrapper;

/// <summary>A card's data from the database, with its card pool.</summary>
public class Card(CardData data, int ot)
{
    private readonly CardData data = data;

    public ref readonly CardData Data => ref data;
    public int Id => data.Code;
    [Contract] public int Ot { get; } = ot;
    public int Alias => data.Alias;
    public long Setcode => data.Setcode;
    public CardType Type => data.Type;
    public int Level => data.Level;
    [Contract] public int LScale => data.LScale;
    [Contract] public int RScale => data.RScale;
    public CardLinkMarker LinkMarker => data.LinkMarker;
    public CardAttribute Attribute => data.Attribute;
    public CardRace Race => data.Race;
    public int Attack => data.Attack;
    public int Defense => data.Defense;

    public bool HasType(CardType type) => data.Is(type);

    public bool IsExtraCard() => data.IsExtraCard;
}
