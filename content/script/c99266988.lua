-- Between Flash and Bang
local s = GetID()

local BOTH = ATTRIBUTE_LIGHT | ATTRIBUTE_DARK

-- A filter for monsters of these attributes that cannot be normal summoned.
function s.special(attributes)
  return function(m) return m:IsMonster() and m:IsAttribute(attributes) and not m:IsSummonableCard() end
end

function s.isPrice(m, _, p)
  return m:IsMonster() and m:IsAttribute(BOTH) and m:IsAbleToGraveAsCost() and Duel.Has(aux.CanSearch(s.special(BOTH & ~m:GetAttribute())), p, LOCATION_DECK)
end

function s.pay(e, p)
  local sent = Duel.Select(SELECT_TO_GRAVE, p, s.isPrice, LOCATION_HAND, 0, 1, 1, nil, e, p):First()
  e:SetLabel(BOTH & ~sent:GetAttribute())
  Duel.SendToGrave(sent)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, countsNegated = true, key = 1, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK, cost = {can = aux.Exists(s.isPrice, LOCATION_HAND), act = s.pay},
    operation = function(e, p) aux.Search(p, s.special(e:GetLabel())) end,
  })
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, category = CATEGORY_DRAW, cost = aux.BanishSelf,
    target = aux.Target(aux.AND(Card.IsFaceup, s.special(BOTH), aux.LeavesDraw), LOCATION_REMOVED, 0, 1, 1, SELECT_TO_DECK),
    operation = function(e, p) if Duel.SendToDeck(e:GetTargets(), SEQ_DECKSHUFFLE) > 0 then Duel.Draw(p, 1) end end,
  })
end
