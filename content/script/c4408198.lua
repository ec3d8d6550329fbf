-- Cloisteria Final Vows
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, cost = aux.PayLife(800), category = CATEGORY_SPECIAL_SUMMON,
    target = aux.Target(function(m, _, p) return aux.IsFaceupCloisteria(m) and aux.CanProfess(m, p) end, LOCATION_MZONE, 0),
    operation = function(e, p) aux.Profess(e:GetTargets():First(), p) end,
  })
end
