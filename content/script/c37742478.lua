-- Moorwatch Lantern-Bearer
local s = GetID()

function s.isNeedy(m) return aux.FoeOf(m) ~= nil and m:IsFaceup() and m:IsAttribute(ATTRIBUTE_LIGHT) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    event = EVENT_DAMAGE_CALCULATING, range = LOCATION_HAND, damageStep = true, condition = aux.Exists(s.isNeedy, LOCATION_MZONE), cost = aux.SendSelf,
    operation = function(_, p) for own in Duel.Find(s.isNeedy, p, LOCATION_MZONE):Each() do aux.GainFoesAttack(own) end end,
  })
  c:RegisterEffect(Effect.Ignition{
    desc = 1, range = LOCATION_MZONE, count = 1, category = CATEGORY_TO_HAND, operation = function(e) if e:IsRelated(c) then Duel.SendToHand(c) end end,
  })
end
