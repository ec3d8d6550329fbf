using Corvane3.Duel.ArcanSharp;
using Kestrel.Duel.Recipe;

namespace Corvane3.Tools.Lab;

/// <summary>Shows the material that the hints learn from a card's script.</summary>
public sealed class RecipeCommand : ILabCommand
{
    public string Name => "recipe";

    public string Help => $"[CODE...] {LabData.Option}  prints summon recipes; without a code those of all extra-deck monsters";

    public int Run(LabArguments arguments)
    {
        using var data = LabData.Open(arguments);
        var codes = arguments.Words.Count > 0
            ? arguments.Words.Select(word => int.TryParse(word, out var code) ? code : throw new LabUsageException($"{word} is no card code"))
            : CardsManager.GetAllCards().Where(card => card.IsExtraCard()).Select(card => card.Id).Order();
        foreach (var recipe in codes.Select(RecipeEngine.Current.Get))
            Console.WriteLine($"{RecipeDataSource.NameOf(recipe.cardId),-48}{recipe} {recipe.note} {string.Join(' ', recipe.missingMethods)}".TrimEnd());
        return 0;
    }
}
