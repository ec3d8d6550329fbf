-- Chronofilch Who Stole Tuesday
local s = GetID()

function s.isLoot(card) return card:IsSetCard(0x217) end

function s.rob(_, p)
  if aux.Change(Duel.Select(SELECT_NEGATE, p, Card.IsFaceup, 0, LOCATION_MZONE), EFFECT_NEGATED) == 0 then return end
  for m in Duel.Select(SELECT_FACEUP, p, aux.HasAttack, 0, LOCATION_MZONE):Each() do aux.Change(m, EFFECT_ADD_ATTACK, m:GetAttack() // 2 - m:GetAttack()) end
end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, range = LOCATION_MZONE, category = CATEGORY_FROM_GRAVE,
    condition = aux.OwnPhase(PHASE_STANDBY), possible = aux.Exists(s.isLoot, LOCATION_GRAVE),
    operation = function(e, p) if e:IsRelated(c) then aux.AttachFrom(p, c, s.isLoot, LOCATION_GRAVE) end end,
  })
  c:RegisterEffect(Effect.Quick{
    desc = 1, count = 1, damageStep = true, category = CATEGORY_NEGATE, cost = aux.DetachCost(1),
    possible = aux.Exists(aux.HasAttack, 0, LOCATION_MZONE), operation = s.rob,
  })
end
