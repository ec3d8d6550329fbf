-- Bogleap, the Other Twin
local s, id = GetID()

function s.isTwin(m) return m:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_NORMAL_SUMMONED, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE | CATEGORY_SEARCH | CATEGORY_FROM_DECK,
    operation = function(e, p) if Duel.SpecialSummon(e:GetTargets(), p) > 0 then aux.Search(p, aux.IsBogleap) end end,
  }, aux.Revives(s.isTwin)))
end
