namespace Oxbrill;

public sealed record AnimationClipBindingConstant(GenericBinding[] genericBindings, PPtr<Object>[] pptrCurveMapping)
{
    public AnimationClipBindingConstant(ObjectReader r) : this(r.ReadArray(() => GenericBinding.Read(r)), r.ReadPPtrArray<Object>()) { }

    /// <summary>The binding that owns a curve, or null past the last.</summary>
    public GenericBinding? FindBinding(int index)
    {
        var curves = 0;
        return Array.Find(genericBindings, binding => (curves += binding.CurveCount) > index);
    }
}
