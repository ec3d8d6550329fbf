-- Bogleap Fiddler
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_BATTLE_DAMAGE, canMiss = true, range = LOCATION_MZONE, draws = 1, category = CATEGORY_DRAW, condition = aux.HasHurt,
    operation = function(_, p) Duel.Draw(p, 1) end,
  })
end
