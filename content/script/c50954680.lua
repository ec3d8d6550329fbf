-- Slatewing, Dragon That Answers Back
local s = GetID()

function s.answersBack(e)
  return Duel.GetChainCard() ~= e:GetHandler() and aux.IsMonsterEffect() and Duel.GetChainLocation() == LOCATION_MZONE
end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    event = EVENT_CHAINING, range = LOCATION_MZONE, count = 1, category = CATEGORY_NEGATE,
    condition = s.answersBack, operation = function() Duel.NegateEffect() end,
  })
  c:RegisterEffect(Effect.Trigger{
    desc = 1, event = EVENT_DAMAGE_CALCULATING, any = true, range = LOCATION_MZONE, must = true,
    condition = function() return aux.FoeOf(c) ~= nil and aux.FoeOf(c):IsLevelAbove(5) end,
    operation = function() aux.GainFoesAttack(c) end,
  })
end
