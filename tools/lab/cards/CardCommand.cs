using System.Globalization;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Tools.Lab;

/// <summary>Shows a card as the game knows it, in English and in Chinese.</summary>
public sealed class CardCommand : ILabCommand
{
    public string Name => "card";

    public string Help => $"CODE {LabData.Option}  prints a card's names, type, texts and pack";

    public int Run(LabArguments arguments)
    {
        if (!int.TryParse(arguments.Word(0), CultureInfo.InvariantCulture, out var code)) throw new LabUsageException("a code is a number");
        foreach (var language in new[] { Language.English, Language.SimplifiedChinese })
        {
            using var data = LabData.Open(arguments, language);
            if (CardsManager.Find(code) is not { } card)
            {
                Console.WriteLine($"Nobody knows a card {code}.");
                return 1;
            }
            Print(card);
        }
        return 0;
    }

    private static void Print(Card card)
    {
        Console.WriteLine($"{card.GetIdWithBracket().Trim()} {card.Name}");
        Console.WriteLine(
            card.GetTypeForUI().Trim()
                + (card.HasType(CardType.Monster) ? $" {card.GetAttributeString(false)} {Values(card)}" : $" {card.GetSpellTrapType(false)}"));
        if (card.GetSetName() != "") Console.WriteLine(card.GetSetNameWithBracket().Trim());
        if (card.packFullName != "") Console.WriteLine($"{card.packFullName} ({card.packShortName}, {card.reality})");
        if (card.HasType(CardType.Pendulum)) Console.WriteLine($"{card.LScale} <> {card.RScale}: {card.GetPendulumDescription(false)}");
        Console.WriteLine(card.GetMonsterDescription(false));
        foreach (var (hint, number) in card.Str.Select((text, i) => (text, i)).Where(hint => hint.text != "")) Console.WriteLine($"  {number}: {hint}");
        Console.WriteLine();
    }

    private static string Values(Card card) =>
        $"{card.GetLevelType()} {card.Level} {card.GetAttackString()}" + (card.HasType(CardType.Link) ? "" : "/" + card.GetDefenseString());
}
