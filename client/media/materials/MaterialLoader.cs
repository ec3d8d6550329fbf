using System.Collections.Concurrent;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using Corvane3.Media;

namespace Corvane3;

/// <summary>Finds materials and shaders by name, and gives cards the finish of their rarity.</summary>
public static class MaterialLoader
{
    private static readonly ConcurrentDictionary<string, Task<Material>> Materials = new();
    private static readonly ConcurrentDictionary<string, Task<Shader>> Shaders = new();

    /// <summary>A new material for the caller alone; the face comes later. Below 0 it is the plain one. For things in space it is lit.</summary>
    /// <param name="isSmall">True if the card is too small to show whether the letters of its name are gilt.</param>
    public static Material GetCardMaterial(int code, bool threeD, bool isSmall = false)
    {
        var rarity = code < 0 ? CardRarity.Rarity.Normal : CardRarity.GetRarity(code);
        var material = new Material(threeD ? "CardFaceLit" : "CardFace", $"card, {rarity}");
        if (rarity is CardRarity.Rarity.Normal or CardRarity.Rarity.Unknown) return material;
        var card = CardsManager.Get(code);
        material.Set("Foil", rarity switch
        {
            CardRarity.Rarity.Shine => 1,
            CardRarity.Rarity.Royal => 2,
            CardRarity.Rarity.Gold => 3,
            _ => 4,
        });
        material.Set("Turn", (float)(card.Level % 13) / 13); // neighbors do not shine as one
        AddMasks(material, card, isSmall).Forget();
        return material;
    }

    /// <summary>Forgets the masks when the style of card faces has changed.</summary>
    public static void ClearCachedOverFrameMasks() => CardFinish.ForgetOverFrames();

    /// <summary>Loads a material, which all callers share. The task fails if there is no such material.</summary>
    public static Task<Material> LoadMaterialByNameAsync(string materialName) => Share(Materials, materialName, LoadMaterial);

    public static Task<Shader> LoadShaderByNameAsync(string name) => Share(Shaders, name, LoadShader);

    /// <summary>Adds the masks to a material once they are painted on other threads.</summary>
    private static async Task AddMasks(Material material, Card card, bool isSmall)
    {
        material.Set("FinishMask", await CardFinish.MaskOf(card, isSmall));
        if (isSmall) return;
        material.Set("NameStrip", await Task.Run(() => CardImageLoader.LoadCardName(card.Id)));
        material.Set("HasName", 1);
    }

    /// <summary>One load for all who ask; one that failed is tried again.</summary>
    private static Task<T> Share<T>(ConcurrentDictionary<string, Task<T>> known, string name, Func<string, Task<T>> load)
    {
        if (known.TryGetValue(name, out var before) && before.IsFaulted) known.TryRemove(name, out _);
        return known.GetOrAdd(name, load);
    }

    private static async Task<Material> LoadMaterial(string name)
    {
        if (ShaderLibrary.Shared.Find(name) is not null) return new Material(name, name);
        return await ABLoader.LoadMaterialAsync($"Aetherfall/Material/{name}") ?? throw new FileNotFoundException($"There is no material {name}.");
    }

    private static async Task<Shader> LoadShader(string name) =>
        ShaderLibrary.Shared.Find(name) ?? await ABLoader.LoadShaderAsync($"Aetherfall/Shader/{name}")
            ?? throw new FileNotFoundException($"There is no shader {name}.");
}
