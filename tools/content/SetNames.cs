using Corvane3.Data;

namespace Corvane3.Tools.Content;

/// <summary>The names that cards use for their sets and effect categories, from the English strings.conf.</summary>
internal sealed class SetNames(StringTable strings)
{
    // The texts of the search filter's effect categories, one for each bit.
    private const int FirstCategory = 1100;
    private const int Categories = 32;

    public IEnumerable<string> All => strings.SetNames.Select(set => set.Name);

    public int? CodeOf(string name) => strings.SetNames.Where(set => set.Name == name).Select(set => (int?)set.Code).FirstOrDefault();

    public int? CategoryOf(string name)
    {
        for (var bit = 0; bit < Categories; bit++)
        {
            if (strings.Get("system", FirstCategory + bit) == name) return bit;
        }
        return null;
    }
}
