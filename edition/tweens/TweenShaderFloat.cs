using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Space;

namespace LumoSystem.UI;

/// <summary>Changes one number of materials: of those named, and of those that the node or its subtree is drawn with.</summary>
public sealed class TweenShaderFloat : Tween
{
    private HashSet<Material>? found;

    public float from { get; set; }
    public float to { get; set; }
    public string paramName { get; set; } = "";
    public List<Material> materials { get; set; } = [];
    public bool isRecusive { get; set; }

    /// <summary>Changes the shared materials. If false, their users here get copies.</summary>
    public bool isShared { get; set; }

    public override void CaptureFrom() => found = null;

    public IReadOnlyCollection<Material> GetMaterials() => found ??= Find();

    public override void OnSetValue(float value)
    {
        if (paramName.Length == 0) return;
        var number = float.Lerp(from, to, Math.Clamp(value, 0, 1));
        foreach (var material in GetMaterials()) material.Set(paramName, number);
    }

    private HashSet<Material> Find()
    {
        var all = new HashSet<Material>(materials);
        foreach (var graphic in isRecusive ? Node.GetInChildren<Graphic>(inactive: true) : Node.Components.OfType<Graphic>())
        {
            if (graphic.Material is null) continue;
            if (!isShared) graphic.Material = graphic.Material.Clone();
            all.Add(graphic.Material);
        }
        foreach (var renderer in isRecusive ? Node.GetInChildren<MeshRenderer>(inactive: true) : Node.Components.OfType<MeshRenderer>())
            for (var part = 0; part < renderer.Materials.Count; part++) all.Add(isShared ? renderer.MaterialOf(part) : renderer.OwnMaterial(part));
        return all;
    }
}
