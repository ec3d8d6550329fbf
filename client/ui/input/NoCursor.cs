using System.Numerics;

namespace Corvane3.UI;

/// <summary>Where there is no window.</summary>
public sealed class NoCursor : ICursor
{
    public bool IsVisible { get; set; } = true;

    public void MoveTo(Vector2 pixel)
    {
    }
}
