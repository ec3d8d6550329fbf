-- Almanac Index
local s, id = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1}, aux.Searches(function(card) return card:IsSetCard(0x263) and not card:IsCode(id) end)))
end
