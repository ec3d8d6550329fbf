using System.Numerics;

namespace Corvane3.Engine.Events;

/// <summary>Takes drags and is called at every step.</summary>
public interface IDrag
{
    void OnDrag(PointerEvent e);

    /// <summary>Whether a finger that sets off this way, in pixels, may mean this. If not, the drag goes to what lies around it, such as a list.</summary>
    bool TakesFinger(Vector2 way) => true;
}
