-- The High Furnace
local s = GetID()

local HEAT = 0x11DA

function s.isBroken(card, _, p) return card:IsSetCard(0x1DA) and card:IsPreviousLocation(LOCATION_ONFIELD) and card:IsPreviousControler(p) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(aux.EachTime(EVENT_DESTROYED, s.isBroken, function(count) c:AddCounter(HEAT, count) end))
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    cost = {can = function() return c:GetCounter(HEAT) >= 2 end, act = function() c:RemoveCounter(HEAT, 2) end},
    target = aux.Target(aux.CanSummon(function(m) return m:IsSetCard(0x1DA) end), LOCATION_GRAVE, 0, 1, 1, SELECT_SPECIAL_SUMMON),
    operation = function(e, p) Duel.SpecialSummon(e:GetTargets(), p) end,
  })
end
