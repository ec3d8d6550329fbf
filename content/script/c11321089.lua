-- Three in One Coat
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, function(m) return m:IsType(TYPE_EFFECT) end, 3)
  c:EnableReviveLimit()
  local fromHand = aux.CountMaterials(c, function(m) return m:IsPreviousLocation(LOCATION_HAND) end)
  local fromField = aux.CountMaterials(c, function(m) return m:IsPreviousLocation(LOCATION_MZONE) end)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, count = 1, key = 1, draws = fromHand, category = CATEGORY_DRAW | CATEGORY_DESTROY, condition = aux.WasSummonedBy(REASON_FUSION),
    possible = function(_, p) return fromHand() > 0 or (fromField() > 0 and Duel.Has(nil, p, 0, LOCATION_ONFIELD)) end,
    operation = function(_, p)
      Duel.Draw(p, fromHand())
      if fromField() > 0 then Duel.Destroy(Duel.Select(SELECT_DESTROY, p, nil, 0, LOCATION_ONFIELD, 1, fromField())) end
    end,
  })
end
