-- Umbravoke Roll Call
local s = GetID()

function s.isPupil(m) return m:IsRace(RACE_SPELL_CASTER) and m:IsAttribute(ATTRIBUTE_DARK) and m:IsLevelBelow(7) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({}, aux.Then(aux.Summons(aux.IsIldreth, LOCATION_HAND), aux.Summons(s.isPupil, LOCATION_DECK))))
  c:RegisterEffect(Effect.Quick({
    event = EVENT_CHAINING, range = LOCATION_GRAVE, desc = 1, cost = aux.BanishSelf,
    condition = aux.AND(aux.AnswersOpponent(aux.IsCardActivation), aux.Exists(aux.IsIldreth, LOCATION_MZONE)),
  }, aux.Negates(nil, 0, LOCATION_SPELLTRAP)))
end
