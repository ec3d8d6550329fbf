-- Chandler's Tallow Man
local s = GetID()

function s.isMaterial(m) return m:IsRace(RACE_FIEND) and m:IsAttribute(ATTRIBUTE_LIGHT) end
function s.isSnuffer(card) return card:IsCode(2463794) and card:IsAbleToGraveAsCost() end

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, s.isMaterial, 2)
  c:EnableReviveLimit()
  local function isWax(m, e, p) return m:IsFaceup() and aux.IsLightFiend(m) and m:IsAbleToGraveAsCost() and e:HasZone(p, m) end
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_EXTRA, makesRoom = true, condition = aux.AND(aux.Exists(s.isSnuffer, LOCATION_SZONE), aux.Exists(isWax, LOCATION_MZONE)),
    cost = function(e, p)
      local snuffer = Duel.Select(SELECT_TO_GRAVE, p, s.isSnuffer, LOCATION_SZONE, 0)
      Duel.SendToGrave(snuffer:Add(Duel.Select(SELECT_TO_GRAVE, p, isWax, LOCATION_MZONE, 0, 1, 1, nil, e, p)))
    end,
  })
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT})
end
