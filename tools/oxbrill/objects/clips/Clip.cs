/*
 * Reads the streamed, dense and constant curves in that order, then a value list that only
 * versions before 2018.3 have. The conversion method groups that list into bindings, and gives
 * none when the list is absent.
 */
namespace Oxbrill;

/// <summary>The curves of a muscle clip, in their three forms.</summary>
public sealed class Clip(ObjectReader r)
{
    public readonly StreamedClip m_StreamedClip = new(r.ReadUInt32Array(), r.ReadUInt32());
    public readonly DenseClip m_DenseClip = new(r.ReadInt32(), r.ReadUInt32(), r.ReadSingle(), r.ReadSingle(), r.ReadSingleArray());
    public readonly ConstantClip? m_ConstantClip = r.From(4, 3) ? new(r.ReadSingleArray()) : null;
    public readonly ValueArrayConstant? m_Binding = r.Below(2018, 3) ? new(r) : null;

    /// <summary>Bindings for files that have only the older list of values.</summary>
    public AnimationClipBindingConstant ConvertValueArrayToGenericBinding()
    {
        var values = m_Binding?.m_ValueArray ?? [];
        var bindings = new List<GenericBinding>();
        // One binding covers a run of values: attribute 2 advances by 4, attributes 1 and 3 by 3,
        // others by 1. The body adds a binding first, so the last one exists when the step runs.
        for (var i = 0; i < values.Length; i += bindings[^1].CurveCount)
        {
            uint attribute = values[i].m_TypeID switch { 4174552735 => 1, 2211994246 => 2, 1512518241 => 3, _ => 0 };
            // An unmatched type puts the id in the attribute, with path 0; a matched one puts it
            // in the path.
            bindings.Add(attribute == 0 ? new(0, values[i].m_ID, null, ClassIDType.Animator) : new(values[i].m_ID, attribute, null, ClassIDType.Transform));
        }
        return new([.. bindings], []);
    }
}
