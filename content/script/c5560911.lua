-- Bog Dragon That Takes Half
local s = GetID()

function s.isSmall(m) return m:IsFaceup() and m:GetLevel() > 0 and m:IsLevelBelow(6) end

function s.operation(e, p)
  if not aux.SummonSelf()(e, p) then return end
  aux.Change(e:GetHandler(), EFFECT_ADD_LEVEL, -e:GetTargets():Sum(Card.GetLevel), RESET_LEAVE)
  aux.Change(e:GetHandler(), EFFECT_LEAVES_FIELD_TO, LOCATION_DECK, RESET_LEAVE)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND | LOCATION_GRAVE, count = 1, key = 1,
    cost = aux.PayLife(1000),
    target = aux.Target(s.isSmall, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP), operation = s.operation,
  }, aux.SummonsItself()))
end
