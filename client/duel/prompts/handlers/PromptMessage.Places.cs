using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>Zones and battle positions.</content>
public sealed partial class PromptMessage
{
    private const int ChooseZoneToClose = 570;

    private static readonly CardPosition[] Positions =
        [CardPosition.FaceUpAttack, CardPosition.FaceDownAttack, CardPosition.FaceUpDefence, CardPosition.FaceDownDefence];

    /// <summary>The last question for a battle position. Monsters that come together are all asked about before the first one moves.</summary>
    private (int Code, int Move, int Number) lastPosition;

    /// <summary>The card whose code is the number in the selection hint: the one to place, or the one that would be destroyed.</summary>
    private Card? HintedCard => State.Es_selectMSGHintType == HintKind.Select ? CardsManager.Find(State.Es_selectMSGHintData) : null;

    protected override Task GameMessage_SelectPlace(SelectPlace message)
    {
        var (mask, count) = (Setup.LocalZones(message.Player, ~message.Blocked), Math.Max(1, message.Count));
        var legal = AutoPlace.LegalZones(mask);
        var isOpen = legal.Count > count && ZoneWorth.Differs(HintedCard, legal, State);
        if (MayAnswerItself && !isOpen && AutoPlace.TryBuildResponse(legal, count, State) is { } answer) return Send(answer);
        return ChooseZones(PlaceQuestion(legal), mask, count);
    }

    protected override Task GameMessage_SelectDisfield(SelectDisfield message) => ChooseZones(
        QuestionOf(State.ES_selectHint.Length > 0 ? State.ES_selectHint : StringHelper.GetUnsafe(ChooseZoneToClose)),
        Setup.LocalZones(message.Player, ~message.Blocked),
        Math.Max(1, message.Count));

    protected override Task GameMessage_SelectPosition(SelectPosition message)
    {
        var positions = Array.FindAll(Positions, position => (message.Positions & position) != 0);
        if (positions.Length == 1 && MayAnswerItself) return Send((int)positions[0]);
        hud.CardDescription.Show(message.Code, place: null);
        var goesOn = lastPosition.Code == message.Code && lastPosition.Move == State.MoveCount;
        if (!Session.IsRetry) lastPosition = (message.Code, State.MoveCount, goesOn ? lastPosition.Number + 1 : 1);
        hud.ShowPopupPosition(message.Code, lastPosition.Number, positions.Length > 0 ? positions : [CardPosition.FaceUpAttack, CardPosition.FaceUpDefence]);
        return Done;
    }

    private string PlaceQuestion(List<GPS> zones)
    {
        if (HintedCard is not { Name: { } name })
            return QuestionOf(State.ES_selectHint.Length > 0 ? State.ES_selectHint : Loc.Text("Choose a zone."));
        hud.CardDescription.Show(State.Es_selectMSGHintData, place: null);
        return State.Es_selectMSGHintPlayer == 0 && zones.Exists(zone => zone.InMyControl())
            ? Loc.Text("Choose a zone for your “[?]”.", name)
            : Loc.Text("Choose a zone for your opponent's “[?]”.", name);
    }

    private Task ChooseZones(string hint, int mask, int count)
    {
        var legal = AutoPlace.LegalZones(mask);
        if (legal.Count < count)
        {
            Log.Warn($"[Duel]: {count} zones are asked for, and the table offers {legal.Count}.");
            return SendOnly(AutoPlace.BuildDefaultResponse(mask, count, Setup));
        }
        controls.Zones.Begin(hint, legal, count);
        return Done;
    }
}
