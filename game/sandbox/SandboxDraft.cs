using Corvane3;
using Corvane3.Duel.ArcanSharp;

namespace Kestrel.Sandbox;

/// <summary>The board in the editor, with the file that it came from. A refused edit warns the player and returns false.</summary>
public sealed class SandboxDraft
{
    private const string UnknownCard = "Card id {0} is not in the loaded card pool.";

    private string savedSnapshot;

    public SandboxDraft() => savedSnapshot = Json.Compact(scenario);

    public event Action? Changed;

    public SandboxScenario scenario { get; private set; } = SandboxScenario.Empty();

    /// <summary>Empty for a board that has no file.</summary>
    public string loadedFile { get; private set; } = "";

    public bool IsDirty => Json.Compact(scenario) != savedSnapshot;

    /// <summary>Whether saving would overwrite the file of another board.</summary>
    public bool WouldReplaceAnother =>
        SandboxScenario.FileIdFor(scenario) is var file && !SandboxScenario.IsSameFile(file, loadedFile) && SandboxScenario.Exists(file);

    public void Replace(SandboxScenario board, string file)
    {
        scenario = board;
        MarkClean(file);
    }

    /// <summary>The board and what its file holds, as text for <see cref="Restore"/>.</summary>
    public string Keep() => Json.Compact(new Kept(loadedFile, savedSnapshot, Json.Compact(scenario)));

    public void Restore(string text)
    {
        var kept = Json.Read<Kept>(text);
        (loadedFile, savedSnapshot, scenario) = (kept.File, kept.Saved, SandboxScenario.Parse(kept.Board));
        Changed?.Invoke();
    }

    /// <summary>Drops the unsaved changes.</summary>
    public void Revert() => Replace(ReadSaved(), loadedFile);

    /// <summary>Makes a change, and brings its values into range.</summary>
    public void Edit(Action<SandboxScenario> change)
    {
        change(scenario);
        scenario.you.Clamp();
        scenario.opponent.Clamp();
        Changed?.Invoke();
    }

    /// <summary>Takes a title as the player writes it. The one of the saved board gives back that board's own name.</summary>
    public void Rename(string title)
    {
        var saved = ReadSaved();
        title = title.Trim();
        Edit(board => board.name = title == "" ? SandboxScenario.NewName : title == saved.Title() ? saved.name : title);
    }

    public void EditSide(int player, Action<SandboxPlayerSpec> change)
    {
        if (player is 0 or 1) Edit(board => change(board.For(player)));
    }

    public bool AddCard(int player, int code, string zoneName, int slot, bool faceDown, bool defense)
    {
        if (player is not (0 or 1)) return Refuse(SandboxPlacement.NoSuchPlayer);
        if (SandboxCardSpec.ParseZone(zoneName) is not { } zone) return Refuse("Unknown zone '{0}'.", zoneName);
        if (CardsManager.Find(code) is not { } card) return Refuse(UnknownCard, code);
        if (!SandboxPlacement.CanPlace(scenario, player, card, zone, slot, out var refusal)) return Refuse("{0}", refusal);
        EditSide(player, side => side.Add(code, SandboxPlacement.Resolve(card, zone, slot, out var resolved), resolved, faceDown, defense));
        return true;
    }

    /// <summary>Removes a card. A monster takes its material along.</summary>
    public void RemoveCard(int player, int index)
    {
        if (player is not (0 or 1) || scenario.For(player).cards.ElementAtOrDefault(index) is not { } gone) return;
        var isMonster = gone.Zone() == SandboxZone.MonsterZone;
        EditSide(player, side => side.cards.RemoveAll(card =>
            card == gone || isMonster && card.Zone() == SandboxZone.XyzMaterial && card.sequence == gone.sequence));
    }

    public bool SetCardState(int player, int index, bool faceDown, bool defense)
    {
        if (player is not (0 or 1)) return Refuse(SandboxPlacement.NoSuchPlayer);
        if (scenario.For(player).cards.ElementAtOrDefault(index) is not { } card) return Refuse("No card at that index.");
        if (card.Zone() == SandboxZone.Extra) Edit(_ => card.faceUp = !faceDown);
        else Edit(_ => (card.faceDown, card.defense) = (faceDown, defense && card.Zone() == SandboxZone.MonsterZone));
        return true;
    }

    public bool SetSubjectCode(int code)
    {
        if (code < 0) return Refuse("Card id must be positive, or 0 to detach.");
        if (code > 0 && CardsManager.Find(code) is null) return Refuse(UnknownCard, code);
        Edit(board => board.subjectCode = code);
        return true;
    }

    public bool Save()
    {
        try
        {
            var path = SandboxScenario.Save(scenario);
            MarkClean(SandboxScenario.FileIdFor(scenario));
            Notify.Done($"{SandboxState.Prefix}{Loc.Text("Saved")} — {path}");
            return true;
        }
        catch (Exception failure) when (SandboxScenario.IsFileFailure(failure))
        {
            return Refuse("Could not save the scenario: {0}", failure.Message);
        }
    }

    /// <summary>Deletes a saved board. If it is the loaded one, the board counts as never saved.</summary>
    public void Delete(string file)
    {
        try
        {
            if (!SandboxScenario.DeleteFile(file)) return;
            if (SandboxScenario.IsSameFile(file, loadedFile)) loadedFile = savedSnapshot = "";
            Changed?.Invoke();
        }
        catch (Exception failure) when (SandboxScenario.IsFileFailure(failure))
        {
            Refuse("Could not delete the scenario: {0}", failure.Message);
        }
    }

    public string UnsavedMessage(string consequence)
    {
        var subject = string.IsNullOrWhiteSpace(scenario.name) ? Loc.Text("This board") : Loc.Text("“[?]”", scenario.Title());
        return $"{Loc.Text(savedSnapshot == "" ? "{0} has never been saved." : "{0} has unsaved changes.", subject)} {consequence}";
    }

    public string BuildScenarioJson() => Json.Compact(new
    {
        scenario.name,
        scenario.firstPlayer,
        scenario.attackFirstTurn,
        scenario.subjectCode,
        subjectName = scenario.subjectCode < 1 ? "" : SandboxText.CardName(scenario.subjectCode),
        file = loadedFile,
        dirty = IsDirty,
        players = new[] { scenario.you, scenario.opponent }.Select(side =>
            new { side.lifePoints, side.startHand, side.drawCount, side.deckPadding, cards = side.cards.Select(Describe) }),
        title = scenario.Title(),
    });

    private static object Describe(SandboxCardSpec card, int index) => new
    {
        index,
        card.code,
        name = SandboxText.CardName(card.code),
        zone = card.Zone().ToString(),
        card.sequence,
        card.faceDown,
        card.defense,
        isXyz = SandboxPlacement.IsXyz(card.code),
        turnsInExtra = SandboxPlacement.CanTurnInExtra(card),
        card.faceUp,
        equipsNothing = SandboxPlacement.EquipsNothing(card),
    };

    private static bool Refuse(string english, params object[] values) => SandboxResult.Fail(english, values).ok;

    private SandboxScenario ReadSaved() => savedSnapshot == "" ? SandboxScenario.Empty() : SandboxScenario.Parse(savedSnapshot);

    private void MarkClean(string file)
    {
        (loadedFile, savedSnapshot) = (file, Json.Compact(scenario));
        Changed?.Invoke();
    }

    private sealed record Kept(string File, string Saved, string Board);
}
