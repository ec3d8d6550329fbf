-- Low Sun in the Eyes
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_ATTACK_DECLARED, condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) end,
    possible = aux.Exists(aux.HasAttack, 0, LOCATION_MZONE),
    operation = function(_, p)
      for m in Duel.Find(Card.IsFaceup, p, 0, LOCATION_MZONE):Each() do aux.Change(m, EFFECT_ADD_ATTACK, -1500, RESET_LEAVE) end
    end,
  })
end
