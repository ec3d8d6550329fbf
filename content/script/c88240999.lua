-- Mirrorite in the Whole Tarn
local s = GetID()

function s.isMirrorite(m) return m:IsFaceup() and m:IsSetCard(0x244) end

function s.initial_effect(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, target = aux.Target(s.isMirrorite, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP),
    operation = function(e) aux.Change(e:GetTargets(), EFFECT_ADD_ATTACK, 1000) end,
  })
end
