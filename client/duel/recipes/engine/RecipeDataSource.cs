using System.Text;
using Corvane3;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules;
using Corvane3.Server;

namespace Kestrel.Duel.Recipe;

/// <summary>Cards and scripts for recipes, from the same store and the same files as the rules engine's.</summary>
public static class RecipeDataSource
{
    private static readonly RulesScripts Scripts = new(() => DataFolder.Current);

    public static RecipeCardData? GetCard(int id) => id < 1 || CardsManager.GetCardRaw(id) is not { Id: not 0 } card ? null : FactsOf(card);

    public static RecipeCardData FactsOf(Card card) => new()
    {
        Id = card.Id, Alias = card.Alias, Setcode = card.Setcode, Type = card.Type, Attack = card.Attack,
        Defense = card.HasType(CardType.Link) ? card.LinkMarker : card.Defense,
        RawLevel = (card.Level & 0xFF) | ((card.RScale & 0xFF) << 16) | ((card.LScale & 0xFF) << 24),
        Race = card.Race, Attribute = card.Attribute, Name = card.Name ?? "",
    };

    /// <summary>The code in decimal where there is no name.</summary>
    public static string NameOf(int id) => GetCard(id)?.Name is { Length: > 0 } name ? name : $"{id}";

    public static string? GetScript(int id) => GetScriptExact(ResolveScriptId(id));

    /// <summary>The card's alias when only that has a script.</summary>
    public static int ResolveScriptId(int id) =>
        GetScriptExact(id) is null && GetCard(id) is { Alias: not 0 and var alias } && GetScriptExact(alias) is not null ? alias : id;

    public static string? GetConstantLua() => ReadText("script/constant.lua");

    /// <summary>What the cards of a family share, filters for material among it. It defines no summon procedure.</summary>
    public static string? GetFamiliesLua() => ReadText("script/families.lua");

    private static string? GetScriptExact(int id) => ReadText($"script/c{id}.lua");

    private static string? ReadText(string path) =>
        Scripts.Read(path) is { Length: > 0 and <= IScriptSource.MaxLength } bytes ? Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF') : null;
}
