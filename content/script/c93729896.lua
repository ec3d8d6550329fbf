-- Bower of Briars
local s, id = GetID()

function s.operation(_, p)
  if not Duel.Has(aux.CanSearch(aux.IsHarmlessFiend), p, LOCATION_DECK) or not Duel.SelectYesNo(p, aux.Stringid(id, 0)) then return end
  local found = aux.Search(p, aux.IsHarmlessFiend)
  if found:Any(Card.IsLocation, LOCATION_HAND) and Duel.SelectYesNo(p, aux.Stringid(id, 1)) then Duel.Destroy(found) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{desc = 2, count = 1, key = 1, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK | CATEGORY_DESTROY, operation = s.operation})
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, value = 300, targetRange = {LOCATION_MZONE, 0}, filter = function(m) return m:IsRace(RACE_FIEND) end,
  })
end
