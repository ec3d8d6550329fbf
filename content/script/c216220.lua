-- Glasswright Greenhouse
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 2, function(chosen) return chosen:Any(Card.IsLinkSetCard, 0x1DA) end)
  c:EnableReviveLimit()
  local function isInside(m) return m:IsPointedAtBy(c) end
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_DESTROY | CATEGORY_TO_HAND | CATEGORY_FROM_GRAVE, possible = aux.Exists(isInside, LOCATION_MZONE, LOCATION_MZONE),
    operation = function(_, p)
      local broken = Duel.Select(SELECT_DESTROY, p, isInside, LOCATION_MZONE, LOCATION_MZONE)
      if Duel.Destroy(broken) == 0 then return end
      aux.Search(p, function(card) return card:IsSetCard(0x1DA) and not card:IsCode(broken[1]:GetCode()) end, LOCATION_GRAVE)
    end,
  })
end
