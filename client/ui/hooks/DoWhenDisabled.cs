using Corvane3.Engine.Scene;

namespace Corvane3.UI;

public sealed class DoWhenDisabled : Component
{
    public Action? action { get; set; }

    protected override void OnDisabled() => action?.Invoke();
}
