-- Hollow Vigil Bailiff
local s = GetID()

function s.isBehind(_, p) return Duel.CountCards(p, 0, LOCATION_HAND | LOCATION_ONFIELD) > Duel.CountCards(p, LOCATION_HAND | LOCATION_ONFIELD) end

function s.operation(e, p)
  local others = Duel.GetCards(p, LOCATION_ONFIELD, LOCATION_ONFIELD):Without(e:GetHandler())
  if Duel.Destroy(others) > 0 then aux.Forbid(1 - p, EFFECT_NO_BATTLE_DAMAGE) end
end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_DESTROY, condition = s.isBehind, cost = aux.DetachCost(1),
    possible = aux.Exists(nil, LOCATION_ONFIELD, LOCATION_ONFIELD), operation = s.operation,
  })
end
