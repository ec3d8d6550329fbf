using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Media;

/// <summary>The cards that have a cut-in. One of the edition wins over a custom one with the same code.</summary>
public sealed class CutinList
{
    public CutinList(IEnumerable<int> editionCodes, IEnumerable<int> customCodes)
    {
        Codes = [.. editionCodes.Where(code => CardsManager.GetCard(code) is not null)];
        CustomCodes = [.. customCodes.Except(Codes)];
        Cards = [.. Codes.Concat(CustomCodes).Select(code => CardsManager.Get(code))];
        Cards.Sort(CardsManager.ComparisonOfCard());
    }

    /// <summary>The cards with a cut-in, in the default card order.</summary>
    public List<Card> Cards { get; }

    public List<int> Codes { get; }

    public List<int> CustomCodes { get; }

    /// <summary>True if the card has a cut-in, also if it shares that of another card.</summary>
    public bool Has(int code)
    {
        var original = SpecialCards.GetOriginalCutinCode(code);
        return Codes.Contains(original) || CustomCodes.Contains(original);
    }
}
