namespace Oxbrill;

/// <summary>Which attribute of which object a run of curves drives.</summary>
public sealed record GenericBinding(
    uint path, uint attribute, PPtr<Object>? script, ClassIDType typeID, byte customType = 0, byte isPPtrCurve = 0, byte isIntCurve = 0)
{
    /// <summary>A transform's position, scale and angles have three curves, its rotation four.</summary>
    public int CurveCount => typeID != ClassIDType.Transform ? 1 : attribute switch { 1 or 3 or 4 => 3, 2 => 4, _ => 1 };

    public static GenericBinding Read(ObjectReader r) => r.Aligned(new GenericBinding(
        r.ReadUInt32(), r.ReadUInt32(), new(r), (ClassIDType)(r.From(5, 6) ? r.ReadInt32() : r.ReadUInt16()),
        r.ReadByte(), r.ReadByte(), r.From(2022, 1) ? r.ReadByte() : default));
}
