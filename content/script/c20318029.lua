-- Voltwyrm Elver
local s, id = GetID()

function s.initial_effect(c)
  aux.AddVoltwyrm(c, Effect.Quick, {
    damageStep = true, times = TIMING_ATTACK, target = aux.Target(aux.AND(Card.IsFaceup, aux.IsThunder), LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP),
    operation = function(e) aux.Change(e:GetTargets(), EFFECT_ADD_ATTACK, 500, RESET_LEAVE) end,
  }, aux.Searches(function(card) return card:IsCode(id) end))
end
