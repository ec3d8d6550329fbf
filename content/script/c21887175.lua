-- Crossroads Constable
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 4)
  c:EnableReviveLimit()
  aux.AddGuard(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DAMAGE_CALCULATING, any = true, must = true,
    condition = function() return aux.FoeOf(c) ~= nil and aux.FoeOf(c):IsSpecialSummoned() end,
    operation = function() aux.GainFoesAttack(c) end,
  })
  c:RegisterEffect(Effect.Trigger({event = EVENT_DESTROYED, desc = 1}, aux.ReturnsToDeck(nil, 0, LOCATION_ONFIELD)))
end
