namespace Corvane3.Engine.Layout;

/// <summary>How long something has to be, would like to be, and how eagerly it takes spare room. Below 0: no opinion.</summary>
public readonly record struct Extent(float Min, float Preferred, float Flexible = 0)
{
    public static readonly Extent Unset = new(-1, -1, -1);

    public static Extent Fixed(float length) => new(length, length);
}
