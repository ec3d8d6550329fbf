-- Rosinwood Page-Turner
local s = GetID()

local ROSIN = 0x112A

function s.isSoloist(m) return m:IsSetCard(0x12A) and m:IsLevelAbove(5) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_EFFECT_RESOLVED, range = LOCATION_PZONE, filter = function(card) return card ~= c and not card:IsTrap() end,
    condition = aux.IsCardActivation, operation = function() c:AddCounter(ROSIN, 1) end,
  })
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_PZONE, desc = TEXT_SPECIAL_SUMMON, count = 1, key = 1,
    cost = {can = function() return c:GetCounter(ROSIN) >= 2 end, act = function() c:RemoveCounter(ROSIN, 2) end},
  }, aux.SummonsItselfWith(s.isSoloist, LOCATION_DECK)))
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, range = LOCATION_MZONE, targetRange = {LOCATION_MZONE, 0}, value = 200,
    filter = function(m) return m ~= c and m:IsSetCard(0x12A) end,
  })
end
