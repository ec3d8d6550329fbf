-- Embercrest Great Beacon
local s = GetID()

s.detach = aux.DetachCost(1)

function s.initial_effect(c)
  aux.AddXyzProcedure(c, function(m) return m:IsSetCard(0x1BE) end, 4, 2)
  c:EnableReviveLimit()
  aux.AddStoking(c, Card.IsMonster)
  c:RegisterEffect(Effect.Quick({
    event = EVENT_CHAINING, desc = 1, condition = aux.AnswersOpponent(), cost = aux.DetachCost(1),
  }, aux.Destroys(nil, LOCATION_ONFIELD, LOCATION_ONFIELD)))
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_REPLACES_DESTRUCTION, desc = TEXT_REPLACE_DESTRUCTION, condition = s.detach.can, operation = s.detach.act,
  })
end
