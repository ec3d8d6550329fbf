-- Glasswright Rose Window
local s = GetID()

function s.colours(p)
  local all = 0
  for m in Duel.Find(function(card) return card:IsSetCard(0x1DA) and card:IsMonster() end, p, LOCATION_GRAVE):Each() do all = all | m:GetAttribute() end
  local count = 0
  for bit = 0, 6 do count = count + (all >> bit & 1) end
  return count
end

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, function(m) return m:IsFusionSetCard(0x1DA) and m:IsMonster() end, 3)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DESTROYED, must = true, category = CATEGORY_DESTROY,
    operation = function(_, p)
      local count = math.min(s.colours(p), Duel.CountCards(p, 0, LOCATION_ONFIELD))
      if count > 0 then Duel.Destroy(Duel.Select(SELECT_DESTROY, p, nil, 0, LOCATION_ONFIELD, count)) end
    end,
  })
end
