using Corvane3.Engine;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Client;

/// <summary>A duel goes on when its popups cannot be loaded.</summary>
public sealed class BrokenPopupTests
{
    [Fact]
    public void A_plain_list_asks_in_place_of_the_popup()
    {
        LoggedErrors.Expect("PopupDuelYesOrNo cannot be built");
        using var views = new TestFolder();
        var source = Content.PathOf("views");
        foreach (var file in Directory.GetFiles(source, "*.xml", SearchOption.AllDirectories).Where(file => !file.EndsWith("PopupDuelYesOrNo.xml")))
        {
            var copy = views.PathOf(Path.GetRelativePath(source, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        using var table = new PromptTable(views.PathOf(""));
        table.Duel.Send(new SelectYesNo(PromptTable.Me, 31));
        WaitUntil(() => table.Duel.Game.Program.ui_.currentPopupB is { inTransition: false }, table.Duel.Step);
        table.Play("Yes");
        Assert.Equal("01000000", table.TakeAnswers());
    }
}
