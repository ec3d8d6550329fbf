-- Umbravoke Roll Call
local s = GetID()

function s.isPupil(m) return m:IsRace(RACE_SPELL_CASTER) and m:IsAttribute(ATTRIBUTE_DARK) and m:IsLevelBelow(7) end

function s.call(_, p)
  if #aux.SummonFrom(p, aux.IsIldreth, LOCATION_HAND) > 0 then aux.SummonFrom(p, s.isPupil, LOCATION_DECK) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK, operation = s.call,
  }, aux.Summons(aux.IsIldreth, LOCATION_HAND)))
  c:RegisterEffect(Effect.Quick({
    event = EVENT_CHAINING, range = LOCATION_GRAVE, desc = 1, cost = aux.BanishSelf,
    condition = aux.AND(aux.AnswersOpponent(aux.IsCardActivation), aux.Exists(aux.IsIldreth, LOCATION_MZONE)),
  }, aux.Negates(nil, 0, LOCATION_SPELLTRAP)))
end
