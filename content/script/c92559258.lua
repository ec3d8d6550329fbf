-- Rosinwood Page-Turner
local s = GetID()

local ROSIN = 0x112A

s.isSoloist = aux.CanSummon(function(m) return m:IsSetCard(0x12A) and m:IsLevelAbove(5) end)

function s.possible(e, p) return Duel.CountFreeZones(p, LOCATION_MZONE) >= 2 and aux.CanSummonSelf(e) and Duel.Has(s.isSoloist, p, LOCATION_DECK) end

function s.operation(e, p)
  if aux.SummonSelf()(e, p) then aux.SummonFrom(p, s.isSoloist, LOCATION_DECK) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_EFFECT_RESOLVED, range = LOCATION_PZONE, filter = function(card) return card ~= c and not card:IsTrap() end,
    condition = aux.IsCardActivation, operation = function() c:AddCounter(ROSIN, 1) end,
  })
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_PZONE, desc = TEXT_SPECIAL_SUMMON, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK,
    cost = {can = function() return c:GetCounter(ROSIN) >= 2 end, act = function() c:RemoveCounter(ROSIN, 2) end},
    possible = s.possible, operation = s.operation,
  })
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, range = LOCATION_MZONE, targetRange = {LOCATION_MZONE, 0}, value = 200,
    filter = function(m) return m ~= c and m:IsSetCard(0x12A) end,
  })
end
