using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Tools.Editor;

/// <summary>Logs the clicks and selections that reach its node.</summary>
public sealed class EventSystemTest : Component, IPointerClick, ISelected
{
    public void OnPointerClick(PointerEvent e) => Log.Info("Clicked");

    public void OnSelected(SelectionEvent e) => Log.Info("Selected");
}
