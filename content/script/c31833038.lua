-- Crook-Neck, Dragon That Herds
local s = GetID()

function s.weaken(m)
  aux.Change(m, EFFECT_ADD_ATTACK, -500, RESET_LEAVE)
  aux.Change(m, EFFECT_ADD_DEFENSE, -500, RESET_LEAVE)
end

function s.herd(e, p) aux.Borrow(aux.FoeOf(e:GetHandler()), p, Duel.SendToGrave) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 3, 4)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({count = 1, damageStep = true}, aux.Weakens(s.weaken, aux.HasAttackOrDefense)))
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_ATTACK_DECLARED, desc = TEXT_ALWAYS_ASK,
    condition = function(e) return Duel.GetAttacker() == c and aux.IsFighting(e) end,
    possible = aux.HasZone, operation = s.herd,
  })
end
