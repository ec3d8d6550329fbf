-- Quellith Thaw
local s = GetID()

function s.isSmall(m) return m:IsLevelBelow(4) end

function s.operation(e, p)
  local price, sleeper = e:GetTargets():Filter(Card.IsOnField), e:GetTargets():Filter(Card.IsLocation, LOCATION_GRAVE)
  if Duel.Destroy(price) > 0 then Duel.SpecialSummon(sleeper, p) end
end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, function(m) return m:IsRace(RACE_WYRM) end, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_SYNCHRO), count = 1, key = 1,
  }, aux.ReturnsToDeck(nil, 0, LOCATION_ONFIELD, 2)))
  c:RegisterEffect(Effect.Ignition{
    desc = 1, count = 1, key = 2, category = CATEGORY_DESTROY | CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    target = aux.TargetTrade(aux.TRUE, SELECT_DESTROY, s.isSmall), operation = s.operation,
  })
end
