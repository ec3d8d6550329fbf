using System.Text;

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

    /// <summary>A chunk that gives scripts these functions. It takes those that answer on the spot, and what makes a script yield.</summary>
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
                { IsChangeable: false, GivesGroup: true } => $"grouped(now[{i}])",
                { IsChangeable: false } => $"now[{i}]",
                { GivesGroup: true } => $"tryGroup({i})",
                _ => $"try({i})",
            };
            lua.Append(function.Name).Append('=').AppendLine(value);
        }
        return Encoding.UTF8.GetBytes(lua.ToString());
    }
}
