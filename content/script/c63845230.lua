-- Gargantar Egg, Still Warm
local s = GetID()

local meal = aux.BanishFaceDownCost(LOCATION_HAND | LOCATION_ONFIELD | LOCATION_EXTRA, 5)

function s.value() return 100 * #Duel.Find(Card.IsFacedown, 0, LOCATION_REMOVED, LOCATION_REMOVED) end

function s.initial_effect(c)
  c:EnableUnsummonable()
  c:RegisterEffect(Effect.Procedure{range = LOCATION_HAND, cost = meal, position = POS_FACEUP_ATTACK})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = s.value})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_DEFENSE, value = s.value})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DAMAGE_STEP_BEGINS, any = true, count = 1, category = CATEGORY_BANISH,
    condition = function() return Group.Of(aux.FoeOf(c)):Any(Card.IsAbleToRemove) end,
    operation = function() Duel.Banish(aux.FoeOf(c), POS_FACEDOWN) end,
  })
end
