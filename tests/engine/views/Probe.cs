using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using LumoSystem.ElementSystem;

namespace Corvane3.Tests.Engine.Views;

/// <summary>The root class of views in tests.</summary>
public sealed class Probe : ElementObjectManager
{
    [NotCopied]
    public List<string> Heard { get; } = [];

    public Label? Title { get; set; }

    public Node?[] Rows { get; set; } = [];

    public void Open(int number) => Heard.Add($"open {number}");

    public void Set(float value) => Heard.Add($"set {value}");

    public void Close() => Heard.Add("close");
}
