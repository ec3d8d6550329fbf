-- Moorlight Ferryman
local s = GetID()

function s.filter(c) return c:IsSetCard(0x1DB) and c:IsAbleToHand() end

function s.initial_effect(c)
  aux.EnablePendulumAttribute(c)
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_PZONE, count = 1, draws = 1, category = CATEGORY_DRAW,
    cost = aux.SendCost(nil, LOCATION_HAND),
    operation = function(_, p) Duel.Draw(p, 1) end,
  })
  c:RegisterEffect(Effect.Trigger{
    desc = 1, event = EVENT_DESTROYED_BY_BATTLE, canMiss = true, category = CATEGORY_TO_HAND | CATEGORY_FROM_GRAVE,
    possible = aux.Exists(s.filter, LOCATION_GRAVE),
    operation = function(_, p) aux.Search(p, s.filter, LOCATION_GRAVE) end,
  })
end
