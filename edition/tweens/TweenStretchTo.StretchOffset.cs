namespace LumoSystem.UI;

public partial class TweenStretchTo
{
    /// <summary>How far the sides of a rectangle lie inside of their anchors.</summary>
    public readonly record struct StretchOffset(float left, float right, float top, float bottom)
    {
        public static StretchOffset operator +(StretchOffset a, StretchOffset b) =>
            new(a.left + b.left, a.right + b.right, a.top + b.top, a.bottom + b.bottom);

        public static StretchOffset operator -(StretchOffset a, StretchOffset b) =>
            new(a.left - b.left, a.right - b.right, a.top - b.top, a.bottom - b.bottom);

        public static StretchOffset operator *(StretchOffset a, float by) => new(a.left * by, a.right * by, a.top * by, a.bottom * by);

        public static StretchOffset operator *(StretchOffset a, StretchOffset b) =>
            new(a.left * b.left, a.right * b.right, a.top * b.top, a.bottom * b.bottom);
    }
}
