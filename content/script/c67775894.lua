-- Pointer of Rowan Wood
local s = GetID()

s.cost = {
  can = function(e, p)
    local bearer = e:GetHandler():GetEquipTarget()
    return bearer ~= nil and bearer:IsControler(p) and bearer:IsAbleToGraveAsCost() and e:GetHandler():IsAbleToGraveAsCost()
  end,
  act = function(e) Duel.SendToGrave(Group.Of(e:GetHandler(), e:GetHandler():GetEquipTarget())) end,
}

function s.initial_effect(c)
  aux.AddEquip(c, function(m) return m:IsRace(RACE_SPELL_CASTER) end)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = EQUIPPED, value = 400})
  c:RegisterEffect(Effect.Ignition({cost = s.cost}, aux.Draws(2)))
end
