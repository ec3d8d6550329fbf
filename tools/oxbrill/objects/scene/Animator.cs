/*
 * Reads an animator's avatar and controller references and one flag, and skips the settings
 * between and after them.
 */
namespace Oxbrill;

public sealed class Animator : Behaviour
{
    public readonly PPtr<Avatar> m_Avatar;
    public readonly PPtr<RuntimeAnimatorController> m_Controller;
    public readonly bool m_HasTransformHierarchy;

    public Animator(ObjectReader r) : base(r)
    {
        (m_Avatar, m_Controller) = (new(r), new(r));
        if (r.From(4, 5)) r.Skip(9).SkipIf(r.From(5), 1).SkipIf(r.From(2021, 2), 1).Align();
        else r.Skip(6);
        // Below 4.3 the flag counts as true and no byte is read, since || stops early.
        m_HasTransformHierarchy = r.Below(4, 3) || r.ReadBoolean();
        r.SkipIf(r.From(4, 5), 1).SkipIf(r.From(2018), 1);
        if (r.From(5)) r.Align();
    }
}
