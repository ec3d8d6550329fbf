-- The High Furnace
local s = GetID()

local HEAT = 0x11DA

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_DESTROYED, range = LOCATION_SZONE,
    filter = function(card, _, p) return card:IsSetCard(0x1DA) and card:IsPreviousLocation(LOCATION_ONFIELD) and card:IsPreviousControler(p) end,
    operation = function() c:AddCounter(HEAT, 1) end,
  })
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    cost = {can = function() return c:GetCounter(HEAT) >= 2 end, act = function() c:RemoveCounter(HEAT, 2) end},
    target = aux.Target(aux.CanSummon(function(m) return m:IsSetCard(0x1DA) end), LOCATION_GRAVE, 0, 1, 1, SELECT_SPECIAL_SUMMON),
    operation = function(e, p) Duel.SpecialSummon(e:GetTargets(), p) end,
  })
end
