using Corvane3.Duel;
using Corvane3.UI.Popup;

namespace Corvane3.UI;

/// <summary>Asks with the menus' plain list when a duel popup cannot be loaded, so that the duel can go on.</summary>
internal sealed class PlainPrompt(DuelSession session)
{
    /// <summary>A list that is closed without a choice opens again.</summary>
    public void Ask(string question, IReadOnlyList<(string Text, Action Run)> entries)
    {
        Action? chosen = null;
        var message = session.Current;
        Program.instance.ui_.Choose(Loc.Text("Choose"), question, [.. entries.Select(entry => new Choice(entry.Text))], i => chosen = entries[i].Run, () =>
        {
            if (session.IsOver || session.Current != message) return;
            if (chosen is not null) chosen();
            else Ask(question, entries);
        });
    }

    public void Ask(CardPrompt prompt)
    {
        var selection = prompt.Selection;
        var entries = new List<(string, Action)>();
        foreach (var (index, card) in selection.Cards.Index())
            entries.Add(($"[{(selection.IsChosen(index) ? "x" : " ")}] {card.data.Name}", () => Toggle(index)));
        if (selection.CanConfirm) entries.Add((prompt.ConfirmText, prompt.Confirm));
        if (prompt.Cancel is { } cancel) entries.Add((prompt.CancelText, cancel));
        Ask(prompt.Title, entries);

        void Toggle(int index)
        {
            selection.Toggle(index);
            Ask(prompt);
        }
    }

    /// <param name="flags">The answers that were picked so far.</param>
    public void Ask(string title, IReadOnlyList<PromptOption> options, int count, int flags = 0)
    {
        Ask(title, [.. options.Select(option => (option.Text, (Action)(() => Pick(option))))]);

        void Pick(PromptOption option)
        {
            if (option.Response is not { } response) return;
            if (count > 1) Ask(title, [.. options.Where(other => other != option)], count - 1, flags | response);
            else session.SendReturn(flags | response);
        }
    }
}
