-- Creedmark Saint under the Whitewash
local s = GetID()

function s.isIdol(m) return m:IsFaceupEx() and m:IsType(TYPES_EXTRA_DECK) and m:IsAbleToRemove() end

function s.operation(_, p)
  local idol = Duel.Select(SELECT_BANISH, 1 - p, s.isIdol, LOCATION_EXTRA | LOCATION_MZONE, 0)
  if Duel.Banish(idol) > 0 then Duel.Damage(1 - p, 500) end
end

function s.initial_effect(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, key = 1, category = CATEGORY_BANISH | CATEGORY_DAMAGE,
    possible = aux.Exists(s.isIdol, 0, LOCATION_EXTRA | LOCATION_MZONE), operation = s.operation,
  })
end
