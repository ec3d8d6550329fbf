-- Fetterless Hound, Off the Chain
local s, id = GetID()

function s.isFiend(m) return m:IsRace(RACE_FIEND) end

function s.revive(e, p)
  local fiend = e:GetTargets()
  if Duel.SpecialSummon(fiend, p) > 0 and Duel.Has(aux.CanBeRuined, p, LOCATION_ONFIELD, 0, 1, fiend) and Duel.SelectYesNo(p, aux.Stringid(id, 2)) then
    Duel.Destroy(Duel.Select(SELECT_DESTROY, p, nil, LOCATION_ONFIELD, 0, 1, 1, fiend))
  end
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, s.isFiend, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_LINK), count = 1, key = 1,
  }, aux.Searches(function(m) return m:IsMonster() and m:IsSetCard(0x130) end, LOCATION_DECK | LOCATION_GRAVE)))
  c:RegisterEffect(Effect.Quick({
    range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, cost = aux.BanishSelf, operation = s.revive, also = CATEGORY_DESTROY,
  }, aux.Revives(function(m) return m ~= c and s.isFiend(m) end)))
end
