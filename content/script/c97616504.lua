-- Aerolance Tailwind
local s = GetID()

function s.isMachine(m) return m:IsSetCard(0x115) and m:IsType(TYPE_LINK) end

function s.hurry(e, p)
  for m in e:GetTargets():Each() do
    aux.Change(m, EFFECT_EXTRA_ATTACKS, 1)
    if aux.HasFullTanks(p) then aux.Change(m, EFFECT_ADD_ATTACK, 1000) end
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    desc = 1, damageStep = true, condition = function(e, p) return Duel.GetTurnPlayer() == p and Duel.HasBattleAhead() and aux.HasEmptyMainZones(e, p) end,
    target = aux.Target(Card.IsFaceup, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP), operation = s.hurry,
  })
  c:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, cost = aux.BanishSelf}, aux.ReturnsToDeck(s.isMachine, LOCATION_GRAVE, 0, 3)))
end
