using ArcanSharp.KelWrapper;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>Scripts call everything that the host has with arguments that make no sense.</summary>
public class StrangeCallTests
{
    private const int CallsOfEach = 6;

    private static readonly string[] Values =
    [
        "nil", "-1", "0", "1", "2", "5", "300", "70000", "1 << 31", "-1 << 31", "1 << 62", "0.5", "'x'", "('x'):upper()", "true", "{}", "{1, 2}", "c", "p",
        "Duel.GetCards(p, 0xFF)", "Duel.GetCards(1 - p, 0xFF)", "Duel.GetCards(p, 0xFF):First()", "function() return true end", "e",
    ];

    /// <summary>All functions except one: only the asked player could tell that no card passes its filter.</summary>
    public static TheoryData<string> Functions => [.. HostFunctions.All.Select(function => function.Name).Where(name => name != "Duel.AnnounceCard")];

    [Theory]
    [MemberData(nameof(Functions))]
    public void They_cost_no_more_than_the_effect(string function)
    {
        for (var seed = 1u; seed <= CallsOfEach; seed++)
        {
            var random = new MtRandom(seed);
            var arguments = string.Join(", ", Enumerable.Range(0, random.Next(7)).Select(_ => Values[random.Next(Values.Length)]));
            Play($"{function}({arguments})", seed);
        }
    }

    private static void Play(string call, uint seed)
    {
        using var scene = new Scene(seed);
        try
        {
            var monster = CardPool.Monster(4, 1000);
            var spell = scene.Scripted(Spells.Normal, $"c:RegisterEffect(Effect.Activation{{operation = function(e, p) {call} end}})");
            scene.Hand(0, spell, monster).Hand(1, monster).Field(0, monster).Field(1, monster, monster).Backrow(1, spell).Begin();
            if (scene.Offers(IdleCommand.Activate, spell)) scene.Do(IdleCommand.Activate, spell);
            scene.AnswerAtRandom(seed);
            Assert.False(scene.IsRefused, "There is no good answer.");
        }
        catch (Exception failure)
        {
            throw new InvalidOperationException($"After {call}", failure);
        }
    }
}
