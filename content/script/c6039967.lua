-- Creditor from under the Bridge
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DAMAGE_CALCULATING, any = true, range = LOCATION_MZONE, condition = aux.IsFighting,
    cost = {
      can = function(_, p) return Duel.GetLP(p) > 100 end,
      act = function(e, p)
        local price = math.min(3000, Duel.GetLP(p) - 100)
        Duel.PayLife(p, price)
        e:SetLabel(price)
      end,
    },
    operation = function(e)
      aux.Change(e:GetHandler(), EFFECT_ADD_ATTACK, e:GetLabel(), RESET_BATTLE)
      aux.Change(e:GetHandler(), EFFECT_ADD_DEFENSE, e:GetLabel(), RESET_BATTLE)
    end,
  })
end
