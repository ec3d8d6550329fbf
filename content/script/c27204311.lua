-- Stone That Fell on the Fair
local s, id = GetID()

function s.isCrushed(m) return m:IsFaceup() and m:IsReleasable() end
function s.possible(e, p)
  return Duel.Has(Card.IsSpecialSummoned, p, 0, LOCATION_MZONE, 3)
    and Duel.Suppose(Duel.Find(s.isCrushed, p, LOCATION_MZONE, LOCATION_MZONE), LOCATION_GRAVE, aux.CanSummonSelf, e, p)
end

function s.operation(e, p)
  local crushed = Duel.Find(s.isCrushed, p, LOCATION_MZONE, LOCATION_MZONE)
  local attack = crushed:Sum(Card.GetAttack)
  if Duel.Release(crushed) == 0 or not aux.SummonSelf()(e, p) then return end
  for crater in aux.SummonTokens(1 - p, id + 1):Each() do aux.Change(crater, EFFECT_ADD_ATTACK, attack, RESET_LEAVE) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    range = LOCATION_HAND, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON, condition = aux.InMainPhase,
    possible = s.possible, operation = s.operation,
  })
end
