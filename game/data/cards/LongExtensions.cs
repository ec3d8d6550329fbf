using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Data;

/// <summary>Asks the 64-bit masks of the search filter for single flags. Bit 63 belongs to no flag.</summary>
public static class LongExtensions
{
    public static bool HasFlag(this long filter, long type) => (filter & type) > 0;

    public static bool HasType(this long filter, CardType type) => filter.HasFlag((long)type);

    [Contract] public static bool HasAllTypes(this long filter, CardType type1, CardType type2) => filter.HasType(type1) && filter.HasType(type2);

    public static bool InPool(this long filter, CardPool pool) => filter.HasFlag((long)pool);
}
