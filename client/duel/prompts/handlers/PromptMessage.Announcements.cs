using System.Globalization;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>Declaring a type, an attribute, a number or a card.</content>
public sealed partial class PromptMessage
{
    private const int FirstAttributeText = 1010, AttributeCount = 7, FirstRaceText = 1020, RaceCount = 26;

    /// <summary>A search with at least the first number of results shows only the second.</summary>
    private const int TooManyResults = 50, ShownOfTooMany = 40;

    private int[] ES_searchCodes = [];

    protected override Task GameMessage_AnnounceRace(AnnounceRace message) =>
        ShowOptions(DeclarationOf(Loc.Text("Declare a Type")), Flags((int)message.Races, FirstRaceText, RaceCount), message.Count);

    protected override Task GameMessage_AnnounceAttrib(AnnounceAttrib message) =>
        ShowOptions(DeclarationOf(Loc.Text("Declare an Attribute")), Flags((int)message.Attributes, FirstAttributeText, AttributeCount), message.Count);

    protected override Task GameMessage_AnnounceNumber(AnnounceNumber message) => ShowOptions(
        DeclarationOf(Loc.Text("Declare a Number")),
        message.Numbers.ToArray().Select((number, i) => new PromptOption(number.ToString(CultureInfo.InvariantCulture), i)));

    protected override Task GameMessage_AnnounceCard(AnnounceCard message)
    {
        ES_searchCodes = message.Filter.ToArray();
        AskForName();
        return Done;
    }

    private string DeclarationOf(string kind) => QuestionOf(kind, isVague: true);

    private static IEnumerable<PromptOption> Flags(int mask, int firstText, int bits) =>
        from bit in Enumerable.Range(0, bits)
        where (mask >> bit & 1) != 0
        select new PromptOption(StringHelper.GetUnsafe(firstText + bit), 1 << bit);

    private void AskForName()
    {
        ClearAnnounceCards();
        hud.ShowPopupInput(QuestionOf(Loc.Text("Search for a name:")), Loc.Text("Search"), OnAnnounceCard);
    }

    private void OnAnnounceCard(string text)
    {
        var found = CardsManager.AnnounceSearch(text, ES_searchCodes);
        if (found.Count == 0)
        {
            Notify.Warn(Loc.Text("No card that can be declared has that name."));
            AskForName();
            return;
        }
        var shown = found.Take(found.Count < TooManyResults ? found.Count : ShownOfTooMany)
            .Select((card, i) => Session.Cards.GetOrStandIn(new GPS(0, CardLocation.Search, i, CardPosition.FaceUpAttack), card.Id));
        var selection = new CountSelection([.. shown], 1, 1);
        ShowCards(new CardPrompt(QuestionOf(Loc.Text("Choose the card to declare.")), selection, () => Reply(selection.Picked.First().data.Id), AskForName)
        {
            IsRevocable = true,
        });
    }

    private void ClearAnnounceCards() => Session.Cards.RemoveAll(card => card.p.location == CardLocation.Search);
}
