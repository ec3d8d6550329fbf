-- Ironronin Tinker
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsSetCard(0x9A) and m:IsLevelAbove(1) and m:IsLevelBelow(4) end, 1, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({
    count = 1, key = 1, cost = aux.DiscardCost(), operation = function(e, p) Duel.SpecialSummon(e:GetTargets(), p, POS_FACEUP_DEFENSE) end,
  }, aux.Revives(function(m) return aux.IsIronronin(m) and not m:IsType(TYPE_LINK) end)))
end
