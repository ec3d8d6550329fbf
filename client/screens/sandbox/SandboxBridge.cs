using System.Numerics;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Kestrel.Sandbox;

namespace Corvane3.UI;

/// <summary>What both the board editor and the panel over the duel ask: cards, saved boards and the pointer.</summary>
public abstract class SandboxBridge(ReactServantUI host) : CommonBridge(host)
{
    private const int MaxSearchHits = 40;

    /// <summary>The pointer's place in canvas units, from the upper left corner.</summary>
    protected static Vector2 Pointer
    {
        get
        {
            var (game, pixel) = (Program.instance, UserInput.MousePos);
            return new Vector2(pixel.X, game.Tree.ScreenSize.Y - pixel.Y) * game.ui_.ScreenLengthWithoutScalerX(1);
        }
    }

    public string PointerPos() => SandboxText.Point(Pointer.X, Pointer.Y);

    public void ShowCard(int code) => Program.instance.ui_.ShowCardInfoDetail([code], 0);

    public string SearchCardsJson(string term, bool searchDescription, bool searchId) =>
        SandboxCardPool.SearchJson(term, MaxSearchHits, searchDescription, searchId);

    /// <summary>Boards that test a card, grouped by that card, and the others.</summary>
    public string ListSavedJson()
    {
        var entries = ListEntries();
        var cards =
            from tests in entries.Where(entry => entry.subjectCode > 0).GroupBy(entry => entry.subjectCode)
            select new
            {
                code = tests.Key,
                cardName = SandboxText.CardName(tests.Key),
                known = CardsManager.Find(tests.Key) is not null,
                tests = tests.Select(Describe),
                updated = tests.Max(entry => entry.updated),
            };
        return Json.Compact(new
        {
            cards = cards.OrderBy(card => card.cardName, StringComparer.OrdinalIgnoreCase),
            scenarios = entries.Where(entry => entry.subjectCode < 1).Select(Describe),
        });

        static object Describe(SandboxSavedEntry entry) => new { entry.file, name = Loc.NameTitle(entry.name), entry.summary, entry.updated };
    }

    private static List<SandboxSavedEntry> ListEntries()
    {
        try
        {
            return SandboxScenario.ListEntries();
        }
        catch (Exception failure) when (SandboxScenario.IsFileFailure(failure))
        {
            Log.Error("The saved boards cannot be listed", failure);
            return [];
        }
    }
}
