-- The Short Straw
local s = GetID()

function s.lack(p) return Duel.CountCards(p, 0, LOCATION_ONFIELD) - Duel.CountCards(p, LOCATION_ONFIELD | LOCATION_HAND) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DRAW, condition = function(_, p) return s.lack(p) > 0 end,
    operation = function(_, p) if s.lack(p) > 0 then Duel.Draw(p, math.min(3, s.lack(p))) end end,
  })
end
