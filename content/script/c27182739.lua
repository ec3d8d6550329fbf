-- Calcurion Napier
local s = GetID()

function s.isCalcurion(c) return c:IsSetCard(0x1D1) end
function s.onField(c) return c:IsFaceup() and s.isCalcurion(c) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_HAND, count = 1, key = 1, condition = aux.Exists(s.onField, LOCATION_ONFIELD)}, aux.SummonsItself()))
  c:RegisterEffect(Effect.Trigger{
    desc = 1, event = EVENT_SPECIAL_SUMMONED, count = 1, key = 2, category = CATEGORY_DAMAGE,
    possible = aux.Exists(s.isCalcurion, LOCATION_GRAVE),
    operation = function(_, p) Duel.Damage(1 - p, 200 * #Duel.Find(s.isCalcurion, p, LOCATION_GRAVE)) end,
  })
end
