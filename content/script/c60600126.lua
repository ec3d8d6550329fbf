-- The Baker's Thirteenth
local s = GetID()

function s.initial_effect(c)
  local function dozen(_, p) return Duel.CountCards(p, LOCATION_GRAVE) == 13 and 3 or 1 end
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, draws = dozen, category = CATEGORY_DRAW, operation = function(e, p) Duel.Draw(p, dozen(e, p)) end,
  })
end
