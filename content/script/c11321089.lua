-- Three in One Coat
local s = GetID()

function s.initial_effect(c)
  local fromHand, fromField = 0, 0
  local function count(place) return #c:GetMaterial():Filter(function(m) return m:IsPreviousLocation(place) end) end

  aux.AddFusionProcFunRep(c, function(m) return m:IsType(TYPE_EFFECT) end, 3)
  c:EnableReviveLimit()
  -- Counted at once, since the materials may move on before the effect resolves.
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_SPECIAL_SUMMONED, urgent = true, operation = function() fromHand, fromField = count(LOCATION_HAND), count(LOCATION_MZONE) end,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, count = 1, key = 1, draws = function() return fromHand end, category = CATEGORY_DRAW | CATEGORY_DESTROY, condition = aux.WasSummonedBy(REASON_FUSION),
    operation = function(_, p)
      Duel.Draw(p, fromHand)
      if fromField > 0 then Duel.Destroy(Duel.Select(SELECT_DESTROY, p, nil, 0, LOCATION_ONFIELD, 1, fromField)) end
    end,
  })
end
