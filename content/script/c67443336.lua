-- The Short Straw
local s = GetID()

function s.lack(p) return Duel.CountCards(p, 0, LOCATION_ONFIELD) - Duel.CountCards(p, LOCATION_ONFIELD | LOCATION_HAND) end
function s.share(_, p) return math.max(0, math.min(3, s.lack(p))) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    draws = s.share, category = CATEGORY_DRAW, condition = function(_, p) return s.lack(p) > 0 end,
    operation = function(e, p) Duel.Draw(p, s.share(e, p)) end,
  })
end
