-- One Flock to a Fold
local s = GetID()

function s.differs(m, other) return m:IsFaceup() and m:GetAttribute() ~= other:GetAttribute() end
function s.isStray(m, _, p) return Duel.Has(s.differs, p, LOCATION_MZONE, 0, 1, nil, m) end

function s.operation()
  for player = 0, 1 do
    local leader = Duel.Find(Card.IsFaceup, player, LOCATION_MZONE):Highest(Card.GetAttack):First()
    if leader then Duel.SendToGrave(Duel.Find(s.differs, player, LOCATION_MZONE, 0, nil, leader)) end
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{operation = s.operation})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_NORMAL_SUMMON, targetRange = {1, 1}, filter = s.isStray})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_SPECIAL_SUMMON, targetRange = {1, 1}, filter = s.isStray})
end
