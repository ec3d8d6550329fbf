-- Galewisp Icicle Chime
local s = GetID()

function s.isTuner(m) return m:IsTuner() and m:IsSetCard(0x1E2) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1, condition = aux.HasNoMonsters, also = CATEGORY_FROM_DECK,
    operation = function(e, p) if aux.SummonSelf()(e, p) then aux.SummonFrom(p, s.isTuner, LOCATION_DECK) end end,
  }, aux.SummonsItself()))
end
