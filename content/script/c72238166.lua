-- Embercrest Ash Raker
local s = GetID()

function s.isXyz(m) return m:IsFaceupEx() and m:IsType(TYPE_XYZ) end
function s.isKeeper(m) return aux.IsEmbercrestMonster(m) and m:IsLevel(4) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, count = 1, key = 1, condition = aux.Exists(s.isXyz, LOCATION_MZONE | LOCATION_GRAVE),
  })
  c:RegisterEffect(Effect.Ignition{
    count = 1, key = 2, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE, cost = aux.SendCost(nil, LOCATION_HAND | LOCATION_ONFIELD),
    target = aux.Target(aux.CanSummon(s.isKeeper), LOCATION_GRAVE, 0, 2, 2, SELECT_SPECIAL_SUMMON),
    operation = function(e, p) aux.SummonAsMany(p, e:GetTargets(), POS_FACEUP_DEFENSE) end,
  })
end
