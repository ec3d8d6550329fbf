using Corvane3.Loop;
using Corvane3.UI.Popup;
using Kestrel.Sandbox;

namespace Corvane3.UI;

/// <summary>The page on which a board is laid out, saved and started. It asks before anything discards unsaved changes.</summary>
public sealed class SandboxReactUI : ReactServantUI
{
    private const string SaveAndContinue = "Save and continue", LeaveWithoutSaving = "Leave without saving";

    private static SandboxDraft Draft => Program.instance.puzzle.Board;

    /// <summary>Takes a board that was started from within a duel, unless the own one has unsaved changes.</summary>
    public bool AdoptLaunched(string file, SandboxScenario board)
    {
        if (Draft.IsDirty) return false;
        Draft.Replace(board, file);
        return true;
    }

    public override void BumpData()
    {
        base.BumpData();
        parentServant?.returnAction = Draft.IsDirty ? () => Program.instance.puzzle.AskToSave(parentServant.OnExit) : null;
    }

    protected override CommonBridge CreateBridge()
    {
        Draft.Changed += BumpData;
        return new Bridge(this);
    }

    /// <summary>Asks before an action that discards unsaved changes.</summary>
    internal static void GuardUnsaved(string consequence, Action action, string otherwise = LeaveWithoutSaving)
    {
        if (!Draft.IsDirty)
        {
            action();
            return;
        }
        Choice[] choices = [new(Loc.Text(SaveAndContinue), "g"), new(Loc.Text(otherwise), "r")];
        Program.instance.ui_.Choose(Loc.Text("Unsaved Changes"), Draft.UnsavedMessage(consequence), choices, chosen =>
        {
            if (chosen == 0) Save(then: action);
            else action();
        });
    }

    /// <summary>False also while the player is being asked whether another board may be replaced.</summary>
    private static bool Save(Action? then = null)
    {
        if (!Draft.WouldReplaceAnother) return Write();
        var other = SandboxScenario.LoadFile(SandboxScenario.FileIdFor(Draft.scenario)) ?? Draft.scenario; // its name may be written otherwise
        var question = Loc.Text("There is a saved board called “{0}” already. Replace it?", other.Title());
        Confirm(Loc.Text("Replace Board"), question, () => Write());
        return false;

        bool Write()
        {
            if (!Draft.Save()) return false;
            then?.Invoke();
            return true;
        }
    }

    private static void Confirm(string title, string text, Action onYes) =>
        Program.instance.ui_.Confirm(title, text, Loc.Text("OK"), Loc.Text("Cancel"), warning: true, onYes: onYes);

    /// <summary>What the editor's page may do. Player 0 is the near side.</summary>
    public sealed class Bridge(SandboxReactUI screen) : SandboxBridge(screen)
    {
        public string GetScenarioJson() => Draft.BuildScenarioJson();

        [Contract] public string ListScenariosJson() => Json.Compact(SandboxScenario.List());

        public string GetPlacementJson(int code) => SandboxPlacement.LegalityJson(Draft.scenario, code);

        public bool AddCard(int player, int code, string zone, int slot, bool faceDown, bool defense) =>
            Draft.AddCard(player, code, zone, slot, faceDown, defense);

        public void RemoveCard(int player, int index) => Draft.RemoveCard(player, index);

        public bool SetCardState(int player, int index, bool faceDown, bool defense) => Draft.SetCardState(player, index, faceDown, defense);

        public void SetLifePoints(int player, int value) => Draft.EditSide(player, side => side.lifePoints = value);

        public void SetStartHand(int player, int count) => Draft.EditSide(player, side => side.startHand = count);

        public void SetDrawCount(int player, int count) => Draft.EditSide(player, side => side.drawCount = count);

        public void SetDeckPadding(int player, int count) => Draft.EditSide(player, side => side.deckPadding = count);

        public void SetFirstPlayer(int player) => Draft.Edit(board => board.firstPlayer = player == 1 ? 1 : 0);

        public void SetScenarioName(string name) => Draft.Rename(name);

        public bool SetSubjectCode(int code)
        {
            var subject = Draft.scenario.subjectCode;
            if (code != 0 || subject < 1) return Draft.SetSubjectCode(code);
            var consequence = Loc.Text("Detaching {0} refiles this board as a scenario.", SandboxText.CardName(subject));
            GuardUnsaved(consequence, () => Draft.SetSubjectCode(0));
            return true;
        }

        /// <summary>Empties a player's side of the board. A negative player means both.</summary>
        public void ClearBoard(int player)
        {
            if (player >= 0) Draft.EditSide(player, side => side.cards.Clear());
            else GuardUnsaved(Loc.Text("CLEAR ALL will empty the board."), () =>
                Draft.Edit(board => (board.you.cards, board.opponent.cards) = ([], [])), otherwise: "Clear without saving");
        }

        public void NewScenario() =>
            GuardUnsaved(Loc.Text("A new board will replace it."), () =>
                Draft.Replace(SandboxScenario.Empty(), ""));

        public bool SaveScenario() => Save();

        public bool LoadSaved(string file) => Load(file) || SandboxResult.Fail("No saved board with file id '{0}'.", file).ok;

        [Contract] public bool LoadScenario(string name) =>
            Load(SandboxScenario.FileForScenarioName(name)) || SandboxResult.Fail("No saved scenario called '{0}'.", name).ok;

        public void DeleteSaved(string file, string label) =>
            Confirm(Loc.Text("Delete Scenario"), Loc.Text("Delete the board “[?]”?", label.Length > 0 ? label : file), () => Draft.Delete(file));

        [Contract] public void DeleteScenario(string name) => DeleteSaved(SandboxScenario.FileForScenarioName(name), name);

        public bool StartDuel()
        {
            if (screen.parentServant is not { showing: true } parent) return false;
            var result = SandboxCore.Current.Launch(Draft.scenario, parent);
            if (result.ok) Log.Info(SandboxState.Prefix + result);
            return result.ok;
        }

        private bool Load(string file)
        {
            if (SandboxScenario.LoadFile(file) is not { } board) return false;

            // Read again: "Save and continue" may have written this very file.
            GuardUnsaved(Loc.Text("Loading “{0}” will replace it.", board.Title()), () =>
                Draft.Replace(SandboxScenario.LoadFile(file) ?? board, file));
            return true;
        }
    }
}
