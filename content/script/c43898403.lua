-- Two Gusts and a Hat
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({cost = aux.DiscardCost()}, aux.Destroys(nil, 0, LOCATION_SPELLTRAP, 2)))
end
