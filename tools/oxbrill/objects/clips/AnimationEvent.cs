/*
 * Reads one event in field order: time, two strings, an object reference, then the numeric
 * parameters.
 */
namespace Oxbrill;

public sealed class AnimationEvent(ObjectReader r)
{
    public readonly float time = r.ReadSingle();
    public readonly string functionName = r.ReadAlignedString(), data = r.ReadAlignedString();
    public readonly PPtr<Object> objectReferenceParameter = new(r);
    public readonly float floatParameter = r.ReadSingle();
    /// <summary>
    /// Before version 3 no integer is stored, and messageOptions directly follows the float.
    /// </summary>
    public readonly int intParameter = r.From(3) ? r.ReadInt32() : 0, messageOptions = r.ReadInt32();
}
