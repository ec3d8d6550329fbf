-- Japeling Understudy
local s = GetID()

function s.isJapeling(m) return m:IsFaceup() and m:IsSetCard(0x8D) end
function s.isFighter(m) return s.isJapeling(m) and aux.FoeOf(m) ~= nil end

function s.operation(_, p)
  for m in Duel.Find(Card.IsRelateToBattle, p, LOCATION_MZONE):Each() do aux.Change(m, EFFECT_ADD_ATTACK, m:GetBaseAttack()) end
end

function s.isJunior(m) return m:IsFaceupEx() and m:IsMonster() and m:IsSetCard(0x8D) and m:IsLevelBelow(3) end

function s.stepIn(e, p)
  if aux.SummonSelf()(e, p) then aux.Change(e:GetHandler(), EFFECT_ADD_ATTACK, 400) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, desc = 1, count = 1, key = 1, condition = aux.Exists(s.isJunior, LOCATION_MZONE | LOCATION_GRAVE), operation = s.stepIn,
  }, aux.SummonsItself()))
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, count = 1, key = 2,
    condition = function(_, p) return Duel.GetCards(p, LOCATION_MZONE, 0):All(s.isJapeling) end,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DAMAGE_CALCULATING, any = true, range = LOCATION_HAND, count = 1, key = 1, cost = aux.SendSelf,
    condition = aux.Exists(s.isFighter, LOCATION_MZONE),
    operation = s.operation,
  })
end
