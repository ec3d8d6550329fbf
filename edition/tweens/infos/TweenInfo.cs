using Corvane3.Engine.Views;

namespace LumoSystem.UI;

/// <summary>Data from which a <see cref="TweenLauncher"/> makes tweens. Many nodes may share one.</summary>
public class TweenInfo : IRecord
{
    public string name { get; set; } = "";
}
