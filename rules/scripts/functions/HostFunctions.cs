using System.Globalization;
using System.Text;
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <summary>All that scripts can call, by number. See content/script/README.md for what the names mean to a card.</summary>
internal static class HostFunctions
{
    public static readonly HostFunction[] All =
    [
        .. CardFacts.All, .. CardState.All, .. CardChecks.All, .. DuelFacts.All,
        .. DuelActions.All, .. SummonActions.All, .. RevealActions.All, .. Questions.All, .. Announcements.All,
        .. Registration.All, .. FieldSetup.All,
    ];

    /// <summary>
    /// A chunk that gives scripts these functions. It takes those that answer on the spot, and what makes a script yield. It returns
    /// the numbers that host.lua shares with the rules.
    /// </summary>
    public static byte[] Bindings { get; } = ScriptLibrary.Compile("bindings", WriteBindings()).Chunk!;

    private static byte[] WriteBindings()
    {
        var lua = new StringBuilder(
            """
            local now, yield, groupMeta = ...
            local setmetatable = setmetatable
            local function grouped(f) return function(...) return setmetatable({f(...)}, groupMeta) end end
            local function later(number) return function(...) return yield(number, ...) end end
            local function try(number)
              local f = now[number]
              return function(...)
                local result = f(...)
                if result == nil then return yield(number, ...) end
                return result
              end
            end

            local function tryGroup(number)
              local f = now[number]
              return function(...)
                local group = setmetatable({f(...)}, groupMeta)
                if group[1] == false then return setmetatable({yield(number, ...)}, groupMeta) end
                return group
              end
            end

            """);
        for (var i = 0; i < All.Length; i++)
        {
            var function = All[i];
            var value = function switch
            {
                { AlwaysYields: true, GivesGroup: true } => $"grouped(later({i}))",
                { AlwaysYields: true } => $"later({i})",
                { Fields.Count: > 0 } => Named(i, function.Fields),
                { IsChangeable: false, GivesGroup: true } => $"grouped(now[{i}])",
                { IsChangeable: false } => $"now[{i}]",
                { GivesGroup: true } => $"tryGroup({i})",
                _ => $"try({i})",
            };
            lua.Append(function.Name).Append('=').AppendLine(value);
        }
        lua.Append("return {");
        WriteNumbers<EffectKind>(lua);
        WriteNumbers<Registration.Traits>(lua);
        WriteNumbers<ScriptPart>(lua);
        WriteNumbers<Change>(lua);
        WriteNumbers<CardType>(lua);
        WriteNumbers<CardLocation>(lua);
        lua.Append(CultureInfo.InvariantCulture, $"AlwaysAsked={Prompts.AlwaysAsked}}}");
        return Encoding.UTF8.GetBytes(lua.ToString());
    }

    private static string Named(int number, IReadOnlyList<string> fields) =>
        $"(function(f) return function(first, t) return f(first, {string.Join(", ", fields.Select(field => "t." + field))}) end end)(now[{number}])";

    /// <summary>An enum as a table of its names.</summary>
    private static void WriteNumbers<T>(StringBuilder lua) where T : struct, Enum
    {
        lua.Append(typeof(T).Name).Append("={");
        foreach (var value in Enum.GetValues<T>()) lua.Append(CultureInfo.InvariantCulture, $"{value}={Convert.ToInt32(value, CultureInfo.InvariantCulture)},");
        lua.Append("},");
    }
}
