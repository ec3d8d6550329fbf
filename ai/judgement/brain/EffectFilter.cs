using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>Which cards an effect can affect. A hidden card passes only if no values are required.</summary>
public sealed class EffectFilter
{
    public int? levelEq, levelMin, levelMax, atkMin, atkMax;
    public string? race;
    public bool? faceup;
    public List<int>? ids;

    private CardRace? raceMask;

    public CardRace RaceMask => raceMask ??= ParseRace(race);

    public bool HasStatFilter => (levelEq ?? levelMin ?? levelMax ?? atkMin ?? atkMax) != null || RaceMask != 0 || ids is [_, ..];

    public bool IsEmpty => !HasStatFilter && faceup == null;

    public bool Matches(ClientCard? card)
    {
        if (card == null) return false;
        var hidden = card.Id == 0 || card.IsFacedown();
        if (faceup == hidden) return false;
        if (hidden) return !HasStatFilter;

        int level = card.KnownLevel(), attack = card.Atk();
        var outOfBounds = level != (levelEq ?? level) || level < levelMin || level > levelMax || attack < atkMin || attack > atkMax;
        return !outOfBounds && (ids is not [_, ..] || ids.Contains(card.Id)) && (RaceMask == 0 || card.IsOfRace(RaceMask));
    }

    public static CardRace ParseRace(string? s) => Words.Fold(s?.Replace("-Type", "").Replace(" ", "").Replace("-", "")) switch
    {
        "wingedbeast" => CardRace.WindBeast,
        "psychic" => CardRace.Psycho,
        var word => Array.Find(Enum.GetValues<CardRace>(), race => Words.Of(race) == word),
    };
}
