-- Best Man, Overgrown
local s, id = GetID()

function s.isFiend(m) return m:IsFaceup() and m:IsRace(RACE_FIEND) end
function s.isThornvow(m) return m:IsFaceup() and aux.IsThornvowMonster(m) end

function s.arrive(e, p)
  if aux.SummonSelf()(e, p) and Duel.Has(s.isThornvow, p, LOCATION_MZONE) and Duel.SelectYesNo(p, aux.Stringid(id, 2)) then
    Duel.Destroy(Duel.Select(SELECT_DESTROY, p, s.isThornvow, LOCATION_MZONE, 0))
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1, condition = aux.Exists(s.isFiend, LOCATION_MZONE), operation = s.arrive, also = CATEGORY_DESTROY,
  }, aux.SummonsItself()))
  c:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, cost = aux.BanishSelf}, aux.Revives(aux.IsThornvowMonster)))
end
