-- Starwright Lamp of the Lower Heaven
local s = GetID()

function s.initial_effect(c)
  aux.EnablePendulumAttribute(c)
  aux.AddXyzProcedure(c, function(m) return m:IsXyzSetCard(0x1D6) end, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_BE_TARGET, range = LOCATION_PZONE, targetRange = {LOCATION_MZONE, 0}, filter = function(m) return m:IsFaceup() and m:IsSetCard(0x1D6) end,
    from = aux.FromOpponent,
  })
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_MZONE, count = 1, category = CATEGORY_NEGATE, cost = aux.DetachCost(1),
    target = aux.Target(aux.CanBeNegated, 0, LOCATION_ONFIELD, 1, 1, SELECT_NEGATE),
    operation = function(e) aux.Change(e:GetTargets(), EFFECT_NEGATED) end,
  })
  aux.AddReturnAsScale(c)
end
