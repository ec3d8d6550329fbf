-- Pallidrake Reflection, Slightly Early
local s = GetID()

function s.isFrostmane(m) return m:IsCode(89631139) end
function s.isRitual(m) return m:IsFaceupEx() and m:IsMonster() and m:IsType(TYPE_RITUAL) end

function s.destroy(e)
  if Duel.Destroy(e:GetTargets()) > 0 and e:IsRelated(e:GetHandler()) then aux.Change(e:GetHandler(), EFFECT_CANNOT_ATTACK, 1) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, count = 1, key = 1,
    condition = aux.Exists(s.isFrostmane, LOCATION_HAND),
    cost = function(_, p) Duel.Reveal(1 - p, Duel.Find(s.isFrostmane, p, LOCATION_HAND):First()) end,
  })
  c:RegisterEffect(Effect.Ignition({
    desc = 0, range = LOCATION_HAND, condition = aux.Exists(s.isRitual, LOCATION_HAND | LOCATION_MZONE),
  }, aux.SummonsItself()))
  c:RegisterEffect(Effect.Ignition({desc = 1, count = 1, operation = s.destroy}, aux.Destroys(nil, 0, LOCATION_MZONE)))
end
