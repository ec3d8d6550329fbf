-- Issued from Stores
local s = GetID()

local PLACES = LOCATION_DECK | LOCATION_GRAVE

function s.operation(e, p)
  local bearer = e:GetTargets():First()
  local pike = bearer and Duel.Select(SELECT_EQUIP, p, aux.IsPike, PLACES, 0):First()
  if pike then Duel.Equip(pike, bearer) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_FROM_DECK | CATEGORY_FROM_GRAVE, possible = aux.AND(aux.HasSpellZone, aux.Exists(aux.IsPike, PLACES)),
    target = aux.Target(Card.IsFaceup, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP), operation = s.operation,
  })
end
