-- Everyone Back for the Thaw
local s = GetID()

local PRICE = 1000

function s.maxCount(p) return math.min((Duel.GetLP(p) - 1) // PRICE, Duel.CountFreeZones(p, LOCATION_MZONE)) end
function s.targets(p) return aux.Target(aux.CanSummon(), LOCATION_GRAVE, 0, 1, s.maxCount(p), SELECT_SPECIAL_SUMMON) end

function s.operation(e, p)
  local affordable = Group.Of()
  for m in e:GetTargets():Each() do
    if #affordable < s.maxCount(p) then affordable:Add(m) end
  end
  Duel.PayLife(p, PRICE * Duel.SpecialSummon(affordable, p))
  aux.Forbid(p, EFFECT_CANNOT_ENTER_BATTLE_PHASE)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE, operation = s.operation,
    target = {can = function(e, p) return s.maxCount(p) > 0 and s.targets(p).can(e, p) end, act = function(e, p) s.targets(p).act(e, p) end},
  })
end
