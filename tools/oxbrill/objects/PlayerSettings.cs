/*
 * Steps over version-dependent leading settings to reach the company and product names, the only
 * values kept.
 */
namespace Oxbrill;

public sealed class PlayerSettings : Object
{
    public readonly string companyName, productName;

    public PlayerSettings(ObjectReader r) : base(r)
    {
        r.SkipIf(r.From(5, 4), 16).Skip(1).Align().Skip(8);
        // Version 4.6 skips 12 bytes, 5.0 skips 4, and 5.3 skips 1 and then the padding.
        if (r.Below(5)) r.Skip(r.From(4, 6) ? 12 : 8);
        else r.Skip(r.Below(5, 3) ? 4 : 1).Align();
        r.SkipIf(r.From(3, 5), 4);
        (companyName, productName) = (r.ReadAlignedString(), r.ReadAlignedString());
    }
}
