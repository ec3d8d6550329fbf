-- Shepherdess of Hush
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return not m:IsToken() end, 2, 4)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, condition = aux.WasSummonedBy(REASON_LINK), value = function() return 800 * c:GetMaterialCount() end})
  c:RegisterEffect(Effect.Quick({
    condition = aux.AnswersOpponent(aux.IsMonsterEffect),
    cost = {can = function() return c:IsAttackAbove(800) end, act = function() aux.Change(c, EFFECT_ADD_ATTACK, -800, RESET_LEAVE) end},
  }, aux.Counters()))
end
