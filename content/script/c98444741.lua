-- Three Knocks
local s, id = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DAMAGE,
    operation = function(_, p) Duel.Damage(1 - p, 300 + 300 * #Duel.Find(Card.IsCode, p, LOCATION_GRAVE, 0, nil, id)) end,
  })
end
