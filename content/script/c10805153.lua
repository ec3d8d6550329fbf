-- Hexwork Overtime
local s = GetID()

function s.initial_effect(c)
  aux.AddHexworkSpell(c, {
    target = aux.Target(aux.IsFaceupHexwork, LOCATION_MZONE, 0), condition = Duel.HasBattleAhead,
    operation = function(e) aux.Change(e:GetTargets(), EFFECT_EXTRA_ATTACKS, 1) end,
  })
end
