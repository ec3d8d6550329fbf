-- Low-Water Mark
local s = GetID()

s.filter = aux.CanSummon(function(m) return m:IsSetCard(0x1D3) and m:IsLevelBelow(4) end)

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE, possible = aux.Exists(s.filter, LOCATION_HAND | LOCATION_GRAVE),
    operation = function(_, p)
      for guest in aux.SummonFrom(p, s.filter, LOCATION_HAND | LOCATION_GRAVE):Each() do aux.AtEndPhase(guest, Duel.SendToHand) end
    end,
  })
end
