using System.Text;
using Corvane3.Rules;

namespace Corvane3.Tests.Tools;

/// <summary>The game's scripts, with another one for a single card.</summary>
internal sealed class OneScript(IScriptSource others, int code, string effects) : IScriptSource
{
    public byte[]? Read(string name) => name == $"script/c{code}.lua"
        ? Encoding.UTF8.GetBytes($"local s = GetID()\nfunction s.initial_effect(c)\n{effects}\nend")
        : others.Read(name);
}
