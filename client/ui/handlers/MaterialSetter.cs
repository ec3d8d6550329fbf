using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Gives the graphic beside it, or else the mesh, a material by name.</summary>
[Contract]
public sealed class MaterialSetter : Component
{
    public string materialName { get; set; } = "";

    /// <summary>If true, uses a copy of the material, so that changes affect only this graphic.</summary>
    public bool needInstantiate { get; set; }

    /// <summary>The picture's sprite becomes the main texture of the material.</summary>
    public bool moveImageSpriteToMaterial { get; set; }

    /// <summary>The material is in place.</summary>
    public bool setted { get; private set; }

    private Material? Target
    {
        get => Node.Get<Graphic>() is { } graphic ? graphic.Material : Node.Get<MeshRenderer>()?.Material;
        set
        {
            if (Node.Get<Graphic>() is { } graphic) graphic.Material = value;
            else if (Node.Get<MeshRenderer>() is { } renderer) renderer.Material = value;
        }
    }

    /// <summary>Hands over the material as soon as it is there.</summary>
    [Contract] public void SetMaterialAction(Action<Material> action) => RunAction(action).Forget();

    protected override void OnCreated() => SetMaterialAsync().Forget();

    private async Task SetMaterialAsync()
    {
        if (Program.Current is not { } program) return;
        var material = await program.Materials(materialName);
        if (!this.Alive()) return;
        if (needInstantiate) material = material.Clone();
        Target = material;
        if (moveImageSpriteToMaterial && Node.Get<Picture>() is { Sprite: { } sprite } picture)
        {
            material.Set(Material.Picture, sprite.Texture);
            picture.Sprite = null;
        }
        setted = true;
    }

    private async Task RunAction(Action<Material> action)
    {
        await Frame.Until(() => setted, Destroyed, this);
        if (Target is { } material) action(material);
    }
}
