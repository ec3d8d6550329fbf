-- Struck from the Parish Book
local s = GetID()

local PLACES = LOCATION_ONFIELD | LOCATION_HAND | LOCATION_GRAVE | LOCATION_REMOVED

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_BANISH | CATEGORY_FROM_GRAVE, target = aux.Target(Card.IsMonster, 0, LOCATION_GRAVE, 1, 1, SELECT_BANISH),
    operation = function(e, p)
      local struck = e:GetTargets():First()
      if not struck or Duel.Banish(struck) == 0 then return end
      local name = struck:GetCode()
      Duel.RegisterEffect(Effect.Continuous{
        code = EFFECT_NEGATED, targetRange = {PLACES, PLACES}, filter = function(other) return other:IsOriginalCode(name) end, reset = {RESET_PHASE + PHASE_END, 2},
      }, p)
    end,
  })
end
