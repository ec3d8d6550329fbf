-- Dirgewright Last Chord
local s = GetID()

function s.isLeader(m) return m:IsFaceup() and aux.IsDirgewrightMonster(m) and m:IsType(TYPE_LINK | TYPE_XYZ) end
function s.isPlayer(m) return aux.IsDirgewrightMonster(m) and (m:IsLocation(LOCATION_DECK) or m:IsFaceup()) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({condition = aux.AND(aux.AnswersOpponent(), aux.Exists(s.isLeader, LOCATION_MZONE))}, aux.CountersAndDestroys()))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, range = LOCATION_GRAVE, desc = 1, condition = aux.AnyPhase(PHASE_END), cost = aux.BanishSelf,
  }, aux.Searches(s.isPlayer, LOCATION_DECK | LOCATION_REMOVED)))
end
