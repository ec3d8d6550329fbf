-- Deepseam Cave-In
local s, id = GetID()

function s.isDeepseam(card) return card:IsSetCard(0x2B2) end

s.canReveal = aux.Exists(s.isDeepseam, LOCATION_HAND)
s.hasNormal = aux.Exists(function(m) return m:IsFaceup() and m:IsType(TYPE_NORMAL) end, LOCATION_MZONE)

function s.reveal(e, p)
  if s.hasNormal(e, p) and not (s.canReveal(e, p) and Duel.SelectYesNo(p, aux.Stringid(id, 0))) then return end
  Duel.Reveal(1 - p, Duel.Select(SELECT_REVEAL, p, s.isDeepseam, LOCATION_HAND, 0))
end

function s.bury(e)
  for card in e:GetTargets():Each() do
    for link = 1, e:GetLink() - 1 do
      if Duel.GetChainCard(link) == card and not card:IsUnaffected() then Duel.NegateEffect(link) end
    end
    Duel.Banish(card)
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    desc = 2, count = 1, countsNegated = true, key = 1, cost = {can = aux.OR(s.hasNormal, s.canReveal), act = s.reveal}, operation = s.bury,
  }, aux.Banishes(Card.IsFaceup, 0, LOCATION_ONFIELD)))
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, category = CATEGORY_FROM_GRAVE,
    condition = aux.Exists(aux.AND(Card.IsFaceup, s.isDeepseam), LOCATION_MZONE), possible = function() return c:IsSSetable() end,
    operation = function(e) if e:IsRelated(c) and c:IsSSetable() then Duel.SetSpell(c) end end,
  })
end
