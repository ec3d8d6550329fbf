-- Glasswright Greenhouse
local s = GetID()

function s.recoversOther(broken)
  return aux.Searches(function(card) return card:IsSetCard(0x1DA) and not card:IsCode(broken:GetCode()) end, LOCATION_GRAVE)
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 2, function(chosen) return chosen:Any(Card.IsLinkSetCard, 0x1DA) end)
  c:EnableReviveLimit()
  local function isInside(m) return m:IsPointedAtBy(c) end
  c:RegisterEffect(Effect.Ignition({
    count = 1, also = CATEGORY_TO_HAND | CATEGORY_FROM_GRAVE,
  }, aux.Then(aux.DestroysOne(isInside, LOCATION_MZONE, LOCATION_MZONE), s.recoversOther)))
end
