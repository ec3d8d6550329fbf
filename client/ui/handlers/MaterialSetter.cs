using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Gives the graphic beside it a material by name.</summary>
public sealed class MaterialSetter : Component
{
    public string materialName { get; set; } = "";

    /// <summary>Takes a copy of its own, so that changes reach nobody else.</summary>
    public bool needInstantiate { get; set; }

    /// <summary>The picture's sprite becomes the main texture of the material.</summary>
    public bool moveImageSpriteToMaterial { get; set; }

    /// <summary>The material is in place.</summary>
    public bool setted { get; private set; }

    /// <summary>Hands over the material as soon as it is there.</summary>
    public void SetMaterialAction(Action<Material> action) => RunAction(action).Forget();

    protected override void OnCreated() => SetMaterialAsync().Forget();

    private async Task SetMaterialAsync()
    {
        if (Program.Current is not { } program || Node.Get<Graphic>() is not { } graphic) return;
        var material = await program.Materials(materialName);
        if (!graphic.Alive()) return;
        if (needInstantiate) material = material.Clone();
        graphic.Material = material;
        if (moveImageSpriteToMaterial && graphic is Picture { Sprite: { } sprite } picture)
        {
            material.Set("_MainTex", sprite.Texture);
            picture.Sprite = null;
        }
        setted = true;
    }

    private async Task RunAction(Action<Material> action)
    {
        await Frame.Until(() => setted, Destroyed, this);
        if (Node.Get<Graphic>()?.Material is { } material) action(material);
    }
}
