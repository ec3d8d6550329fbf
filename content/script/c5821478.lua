-- Powder-Mill Dragon
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 4)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, range = LOCATION_MZONE, must = true, category = CATEGORY_DESTROY,
    filter = function(m, _, p) return m ~= c and m:IsControler(p) end,
    operation = function(_, p) Duel.Destroy(Duel.Find(function(m) return m ~= c and m:GetSequence() < 5 end, p, LOCATION_MZONE, LOCATION_MZONE)) end,
  })
end
