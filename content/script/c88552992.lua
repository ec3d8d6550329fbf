-- Five o'Clock Conductor
local s, id = GetID()

s.filter = aux.CanSummon(function(m) return m:IsSetCard(0x1DF) and m:IsLevel(5) end)

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_SPECIAL_SUMMON,
    operation = function(e, p)
      if not e:IsRelated(c) or aux.Change(c, EFFECT_ADD_LEVEL, 1, RESET_LEAVE) == 0 then return end
      if Duel.Has(s.filter, p, LOCATION_HAND) and Duel.SelectYesNo(p, aux.Stringid(id, 0)) then aux.SummonFrom(p, s.filter, LOCATION_HAND) end
    end,
  })
end
