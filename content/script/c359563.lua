-- Prismlet Fogbow
local s = GetID()

function s.isNewcomer(m, _, p) return m:IsLocation(LOCATION_MZONE) and m:IsSummonPlayer(1 - p) and m:IsCanTurnSet() end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, function(m) return m:IsRace(RACE_SPELL_CASTER) end, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, filter = s.isNewcomer, canMiss = true, cost = aux.DetachCost(1),
    operation = function(e, p) Duel.ChangePosition(e:GetEventCards():Filter(s.isNewcomer, e, p), POS_FACEDOWN_DEFENSE) end,
  })
end
