using System.Globalization;
using System.Text.Json.Nodes;

namespace Corvane3.Tools.Content;

/// <summary>The rules for the scoring bot that content/brain.json has for all cards.</summary>
internal sealed class SharedBrain(string text)
{
    /// <summary>The rows for these cards, and the combos that need no other. An easy bot knows only how its monsters are placed.</summary>
    public JsonObject For(HashSet<int> codes, string level)
    {
        var rules = text == "" ? [] : Json.Parse(text);
        if (level == CharacterWriter.Easy)
            foreach (var (name, _) in rules.Where(table => table.Key != "positions").ToList()) rules.Remove(name);
        foreach (var table in new[] { rules["priorities"], rules["positions"], rules["effects"], rules["responses"]?["chain"] }.OfType<JsonObject>())
            foreach (var (code, _) in table.Where(row => !codes.Contains(int.Parse(row.Key, CultureInfo.InvariantCulture))).ToList()) table.Remove(code);
        foreach (var list in new[] { rules["keep"], rules["never"] }.OfType<JsonArray>()) list.RemoveAll(code => !codes.Contains((int)code!));
        rules["combos"]?.AsArray().RemoveAll(combo => combo!["steps"]!.AsArray().Any(step => !codes.Contains((int)step!["card"]!)));
        return rules;
    }
}
